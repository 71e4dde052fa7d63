import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const Sex = appEnumeration('MALE', 'FEMALE', 'UNKNOWN');
export type Sex = AppValue<typeof Sex>;

export const Sexes = keysOf(Sex);
