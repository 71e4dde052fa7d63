import { configCatSelector, type defaultConfigCatKeys } from './config-cat-slice';
import { store } from './store';

/** Returns the current value of a feature flag. Components need `useFlag`, which renders them again after a change. */
export const readFlag = <Name extends keyof typeof defaultConfigCatKeys>(name: Name) =>
  configCatSelector.getConfigCatKeys(store.getState())[name];
