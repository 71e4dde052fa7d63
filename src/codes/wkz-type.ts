import { type AppValue, keysOf, ownMembersOnly } from './app-enumeration';

export const WkzType = ownMembersOnly({
  ONE_ROOM_FLAT: '1_ROOM_FLAT',
  TWO_ROOM_FLAT: '2_ROOM_FLAT',
  THREE_ROOM_FLAT: '3_ROOM_FLAT',
  FOUR_ROOM_FLAT: '4_ROOM_FLAT',
  FIVE_ROOM_FLAT: '5_ROOM_FLAT',
  EXECUTIVE_FLAT: 'EXECUTIVE_FLAT',
  STUDIO_APARTMENT: 'STUDIO_APARTMENT',
});
export type WkzType = AppValue<typeof WkzType>;

export const WkzTypes = keysOf(WkzType);
