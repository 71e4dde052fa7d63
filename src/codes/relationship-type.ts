import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const RelationshipType = appEnumeration(
  'HUSBAND',
  'WIFE',
  'MOTHER',
  'FATHER',
  'SON',
  'DAUGHTER',
  'BROTHER',
  'SISTER',
  'OTHERS',
);
export type RelationshipType = AppValue<typeof RelationshipType>;

export const RelationshipTypes = keysOf(RelationshipType);
