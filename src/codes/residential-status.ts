import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const ResidentialStatus = appEnumeration('ALIEN', 'CITIZEN', 'PR', 'XQB_HOLDER', 'UNKNOWN', 'NOT_APPLICABLE');
export type ResidentialStatus = AppValue<typeof ResidentialStatus>;

export const ResidentialStatuses = keysOf(ResidentialStatus);
