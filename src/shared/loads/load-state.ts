import { type EnumValue, enumOf } from '@contracts/core/enumerations';

/** Of every section and widget that is loaded from outside. */
export const LoadState = enumOf({ LOADING: 0, DONE: 1, ERROR: 2 });
export type LoadState = EnumValue<typeof LoadState>;
