import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const HousingType = appEnumeration(
  'DETACHED_HOUSE',
  'SEMI_DETACHED_HOUSE',
  'TERRACE_HOUSE',
  'CONDOMINIUM',
  'EXECUTIVE_CONDOMINIUM',
  'APARTMENT',
);
export type HousingType = AppValue<typeof HousingType>;

export const HousingTypes = keysOf(HousingType);
