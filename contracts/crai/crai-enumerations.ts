import { type EnumValue, enumOf } from '../core/enumerations';

/**
 * The kinds of approved institutions, in the order of their codes: assistive technology device provider, childcare
 * centre, early intervention programme, healthcare institution, insurance company, kindergarten, kindergarten
 * registered with the private education committee, optical shop, pharmacy, special education school.
 */
export const CraiServiceTypeCode = enumOf({
  AT: 'AT',
  CC: 'CC',
  EI: 'EI',
  HC: 'HC',
  IN: 'IN',
  KN: 'KN',
  KP: 'KP',
  OS: 'OS',
  PH: 'PH',
  SE: 'SE',
});
export type CraiServiceTypeCode = EnumValue<typeof CraiServiceTypeCode>;

export const CraiSortType = enumOf({ DISTANCE: 'DISTANCE', NAME: 'NAME' });
export type CraiSortType = EnumValue<typeof CraiSortType>;
