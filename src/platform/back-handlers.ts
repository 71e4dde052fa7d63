import type { Unsubscribe } from './types';

/** Handlers of a higher layer get the back key first, even when a page below adds its handler later. */
export enum BackKeyLayer {
  PAGE,
  DIALOG,
  COVER,
}

const handlers: { handle: () => boolean; layer: BackKeyLayer }[] = [];

/** Adds a handler for the back key. In each layer the latest handler runs first. Return true to stop the others. */
export function addBackHandler(handle: () => boolean, layer = BackKeyLayer.PAGE): Unsubscribe {
  const entry = { handle, layer };
  handlers.push(entry);
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
}

/** Runs the handlers for a press of the back key. Returns whether one of them has taken it. */
export const pressBack = (): boolean =>
  [...handlers]
    .reverse()
    .sort((one, other) => other.layer - one.layer)
    .some(({ handle }) => handle());
