import { type EnumValue, enumOf } from '../core/enumerations';

export const EligibilityType = enumOf({
  ALREADY_REGISTERED: 'ALREADY_REGISTERED',
  ELIGIBLE: 'ELIGIBLE',
  INELIGIBLE: 'INELIGIBLE',
});
export type EligibilityType = EnumValue<typeof EligibilityType>;
