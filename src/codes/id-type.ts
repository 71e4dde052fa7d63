import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const IdType = appEnumeration(
  'FOREIGN_ID',
  'FOREIGN_PASSPORT',
  'ESTAVIAN_BLUE',
  'ESTAVIAN_PINK',
  'NEW_MALAYSIAN_BLUE_IDENTIFICATION_CARD',
  'NEW_MALAYSIAN_RED_IDENTIFICATION_CARD',
);
export type IdType = AppValue<typeof IdType>;

export const IdTypes = keysOf(IdType);
