import type { CentreEligibilityApiDomain } from '@contracts/preschool/registration';
import { PreschoolInterestEligibilityStatus } from '@contracts/preschool/registration-enumerations';
import { makeAllKNineligible, PRESCHOOL_REG_MAX_NUMBER_OF_CENTRES, splitAndSortList } from '../registration-rules';

type Centres = readonly CentreEligibilityApiDomain[];

const { REGISTERED, LEVEL_NOT_OFFERED, CENTRE_NOT_FOUND, KN_NOT_OFFERED } = PreschoolInterestEligibilityStatus;

const messages: Readonly<Partial<Record<PreschoolInterestEligibilityStatus, string>>> = {
  [LEVEL_NOT_OFFERED]: 'This centre does not provide services for this preschool level.',
  [CENTRE_NOT_FOUND]: 'This centre is no longer available in the system.',
  [KN_NOT_OFFERED]: 'Contact the centre directly to register for kindergarten programmes.',
};

/** The reason why a centre can't be selected. Undefined if it can. */
export const messageForEligibility = (status: PreschoolInterestEligibilityStatus): string | undefined =>
  messages[status];

type CentresAlert = 'return to bookmarks' | 'change child' | 'maximum reached';

export interface CentreChoice {
  /** Centres that accept the child come first. */
  readonly centres: Centres;
  /** Centre codes, in the order in which the user ticked them. */
  readonly ticked: readonly string[];
  readonly alert?: CentresAlert;
}

/** The initial state of the page. */
export function toCentreChoice(bookmarked: Centres, selected: readonly string[]): CentreChoice {
  const offered = bookmarked.filter(({ eligibility }) => eligibility !== REGISTERED);
  const { sortedEligibleList, sortedIneligibleList } = splitAndSortList(makeAllKNineligible(offered));
  const eligible = new Set(sortedEligibleList.map(({ centreCode }) => centreCode));
  return {
    centres: [...sortedEligibleList, ...sortedIneligibleList],
    ticked: selected.filter((code) => eligible.has(code)),
    alert: offered.length === 0 ? 'return to bookmarks' : undefined,
  };
}

/** The number of further centres that a child can have, in addition to the `taken` ones. */
export const remainingCentres = (taken: number): number => Math.max(0, PRESCHOOL_REG_MAX_NUMBER_OF_CENTRES - taken);

/** Ticks or unticks a centre. At the limit, a new tick is refused with an alert. */
export function withTick(choice: CentreChoice, code: string, isTicked: boolean, registered: number): CentreChoice {
  const others = choice.ticked.filter((it) => it !== code);
  if (!isTicked) return { ...choice, ticked: others };
  if (remainingCentres(registered + others.length) === 0) return { ...choice, alert: 'maximum reached' };
  return { ...choice, ticked: [...others, code] };
}
