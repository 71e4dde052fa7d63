import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const MaritalStatus = appEnumeration('SINGLE', 'MARRIED', 'WIDOWED', 'DIVORCED');
export type MaritalStatus = AppValue<typeof MaritalStatus>;

export const MaritalStatuses = keysOf(MaritalStatus);
