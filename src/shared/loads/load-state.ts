import { type EnumValue, enumOf } from '@contracts/core/enumerations';

/** The state of a section or widget that loads its contents from a server. */
export const LoadState = enumOf({ LOADING: 0, DONE: 1, ERROR: 2 });
export type LoadState = EnumValue<typeof LoadState>;
