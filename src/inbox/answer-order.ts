import type { InboxState } from './inbox-slice';

/**
 * The home page, the pages of the inbox and push messages load the same lists and counts side by side. Each of their
 * answers is taken when it comes, unless one that was asked for later has come before it:
 *
 *     const { order, value } = await inOrder(() => fetchMessages(token));
 *     if (takes('messages', order)) dispatch(setMessages(value));
 */
type Place = keyof InboxState;

export interface Answer<T> {
  readonly value: T;
  readonly order: number;
}

let lastOrder = 0;
const taken = new Map<Place, number>();

/** Stands around the requests themselves, so that a retry is a new question. */
export async function inOrder<T>(ask: () => Promise<T>): Promise<Answer<T>> {
  lastOrder += 1;
  const order = lastOrder;
  return { order, value: await ask() };
}

export const isOvertaken = (place: Place, order: number): boolean => order < (taken.get(place) ?? 0);

/** Whether the answer may fill the place. If so, no older one will. */
export function takes(place: Place, order: number): boolean {
  if (isOvertaken(place, order)) return false;
  taken.set(place, order);
  return true;
}

/** The user has changed what stands there: no answer to an earlier question knows of it. */
export const overtake = (place: Place): void => {
  taken.set(place, lastOrder + 1);
};
