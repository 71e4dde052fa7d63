import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const MotherDeclarationType = appEnumeration(
  'GIVEN_UP_FOR_ADOPTION',
  'HAS_ADOPTED',
  'ANOTHER_NON_QZ_CHILD',
  'ELDER_CHILD_OBTAINED_CITIZENSHIP',
  'DECEASED_CHILD',
  'NO_DECLARATION',
);
export type MotherDeclarationType = AppValue<typeof MotherDeclarationType>;

export const MotherDeclarationTypes = keysOf(MotherDeclarationType);
