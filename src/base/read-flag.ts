import { configCatSelector, type defaultConfigCatKeys } from './config-cat-slice';
import { store } from './store';

/** A flag as it is now. Components take `useFlag`, which follows changes. */
export const readFlag = <Name extends keyof typeof defaultConfigCatKeys>(name: Name) =>
  configCatSelector.getConfigCatKeys(store.getState())[name];
