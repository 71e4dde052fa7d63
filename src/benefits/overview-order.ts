import type { BenefitsApiDomain } from '@contracts/benefits/benefits-overview';

/**
 * Overviews arrive in any order: one that was asked for before a payment may come after the one that shows the balance
 * left by it. Each is numbered when it is asked for, and the store keeps the record with the higher number.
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

/** An overview that no request has brought counts as the newest. */
export const numberOf = (benefits: BenefitsApiDomain): number => numbers.get(benefits) ?? latest;
