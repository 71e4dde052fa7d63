import type { InboxState } from './inbox-slice';

// The home page, the pages of the inbox and push messages load the same lists and counts in parallel. Each answer is
// stored when it arrives, unless the answer to a later request has arrived before it:
//
//     const { order, value } = await inOrder(() => fetchMessages(token));
//     if (takes('messages', order)) dispatch(setMessages(value));

type Place = keyof InboxState;

export interface Answer<T> {
  readonly value: T;
  readonly order: number;
}

let lastOrder = 0;
const taken = new Map<Place, number>();

/** Wraps a request. To be called inside a retry, not around it: then each attempt counts as a new request. */
export async function inOrder<T>(ask: () => Promise<T>): Promise<Answer<T>> {
  lastOrder += 1;
  const order = lastOrder;
  return { order, value: await ask() };
}

/** The order of the next request. */
export const getNextOrder = (): number => lastOrder + 1;

export const isOvertaken = (place: Place, order: number): boolean => order < (taken.get(place) ?? 0);

/** Whether an answer may be stored. If so, answers to earlier requests are refused from now on. */
export function takes(place: Place, order: number): boolean {
  if (isOvertaken(place, order)) return false;
  taken.set(place, order);
  return true;
}

/** Call this when the user changes the data. Answers to earlier requests don't contain the change, and are refused. */
export const overtake = (place: Place): void => {
  taken.set(place, getNextOrder());
};

/** Wraps a request that changes the data. Answers to requests that were sent before its end may lack the change. */
export async function whileOvertaking<T>(places: readonly Place[], change: () => Promise<T>): Promise<T> {
  for (const place of places) taken.set(place, Number.POSITIVE_INFINITY);
  try {
    return await change();
  } finally {
    places.forEach(overtake);
  }
}
