import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const InformantRelationship = appEnumeration('MOTHER', 'FATHER');
export type InformantRelationship = AppValue<typeof InformantRelationship>;

export const InformantRelationships = keysOf(InformantRelationship);
