import { type EnumValue, enumOf } from '../core/enumerations';

export const PreschoolInterestRelationToChild = enumOf({ FATHER: 'Father', MOTHER: 'Mother' });
export type PreschoolInterestRelationToChild = EnumValue<typeof PreschoolInterestRelationToChild>;

/**
 * Tells whether a child can be registered with a centre, or why not. The app sets `KN_NOT_OFFERED` itself; the service
 * never returns it.
 */
export const PreschoolInterestEligibilityStatus = enumOf({
  ELIGIBLE: 'ELIGIBLE',
  REGISTERED: 'REGISTERED',
  LEVEL_NOT_OFFERED: 'LEVEL_NOT_OFFERED',
  CENTRE_NOT_FOUND: 'CENTRE_NOT_FOUND',
  KN_NOT_OFFERED: 'KN_NOT_OFFERED',
});
export type PreschoolInterestEligibilityStatus = EnumValue<typeof PreschoolInterestEligibilityStatus>;

/** Service types that parents can register interest for. */
export const PreschoolInterestServiceType = enumOf({
  FULL_DAY: 'Full Day',
  HALF_DAY_AM: 'Half Day AM',
  HALF_DAY_PM: 'Half Day PM',
});
export type PreschoolInterestServiceType = EnumValue<typeof PreschoolInterestServiceType>;
