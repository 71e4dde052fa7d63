import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const RecordiaProfileStatusValue = appEnumeration(
  'NO_PROFILE',
  'INCOMPLETE_VERIFIED_FIELDS',
  'COMPLETE_VERIFIED_FIELDS',
  'UNKNOWN',
);
export type RecordiaProfileStatusValue = AppValue<typeof RecordiaProfileStatusValue>;

export const RecordiaProfileStatusValues = keysOf(RecordiaProfileStatusValue);
