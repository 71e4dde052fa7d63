import type { BenefitsApiDomain } from '@contracts/benefits/benefits-overview';

/**
 * An overview is the backend's answer with the user's benefits. Overviews can arrive out of order: a request from
 * before a payment may be answered last, with the old balance. So each overview gets a number when it is requested, and
 * the store keeps the record with the higher number.
 */
const numbers = new WeakMap<BenefitsApiDomain, number>();
let latest = 0;

export async function numbered(load: () => Promise<BenefitsApiDomain>): Promise<BenefitsApiDomain> {
  latest += 1;
  const own = latest;
  const benefits = await load();
  numbers.set(benefits, own);
  return benefits;
}

/** An overview that wasn't loaded through `numbered` counts as the newest. */
export const numberOf = (benefits: BenefitsApiDomain): number => numbers.get(benefits) ?? latest;
