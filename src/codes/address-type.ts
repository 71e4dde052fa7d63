import { type AppValue, appEnumeration, keysOf, ownMembersOnly } from './app-enumeration';

export const AddressType = appEnumeration('LOCAL', 'OVERSEAS');
export type AddressType = AppValue<typeof AddressType>;

export const AddressTypeMapping = ownMembersOnly({ LOCAL: AddressType.LOCAL, OVERSEAS: AddressType.OVERSEAS });

export const AddressTypes = keysOf(AddressType);
