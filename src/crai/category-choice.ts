import type { CraiServiceTypeCode } from '@contracts/crai/crai-enumerations';

/** What is chosen stands in the order of the taps. */
export function withChoice(
  chosen: readonly CraiServiceTypeCode[],
  category: CraiServiceTypeCode,
  isChosen: boolean,
): readonly CraiServiceTypeCode[] {
  const others = chosen.filter((it) => it !== category);
  return isChosen ? [...others, category] : others;
}
