import type { Unsubscribe } from './types';

/** What lies above the pages hears of the back key before them, also before those that open below it meanwhile. */
export enum BackKeyLayer {
  PAGE,
  DIALOG,
  COVER,
}

const handlers: { handle: () => boolean; layer: BackKeyLayer }[] = [];

/** In each layer the latest handler is asked first; true ends the press there. */
export function addBackHandler(handle: () => boolean, layer = BackKeyLayer.PAGE): Unsubscribe {
  const entry = { handle, layer };
  handlers.push(entry);
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
}

/** Whether anybody has taken the press. */
export const pressBack = (): boolean =>
  [...handlers]
    .reverse()
    .sort((one, other) => other.layer - one.layer)
    .some(({ handle }) => handle());
