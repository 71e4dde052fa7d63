import type { PreschoolFeesType, PreschoolOtherCharges } from '@contracts/preschool/preschool-details';
import {
  PreschoolChildCitizenship,
  PreschoolServiceType,
  PreschoolType,
} from '@contracts/preschool/preschool-enumerations';
import { isFullDay, isHalfDay } from '../display/service-types';

/** Maps items to amounts in dollars. */
export type FeeItems = ReadonlyMap<string, number>;
/** The fees for one citizenship, by sub-category: a level, or a service that is the same for all levels. */
export type CategoryFees = ReadonlyMap<string, FeeItems>;

interface PlacedFee {
  readonly subCategory: string;
  readonly item: string;
  readonly amount: number;
}

export const PreschoolServiceTypeDisplay = { HALF_DAY: 'Half Day' } as const;

/** Morning and afternoon sessions share one item. */
export const halfDayItem = (licence: PreschoolType) => `${licence}_${PreschoolServiceTypeDisplay.HALF_DAY}`;
export const fullDayItem = (licence: PreschoolType) => `${licence}_${PreschoolServiceType.FULL_DAY}`;

const getPreschoolLevelFees = (mains: readonly PreschoolFeesType[]): PlacedFee[] =>
  mains
    .filter(({ serviceType }) => isHalfDay(serviceType) || isFullDay(serviceType))
    .map(({ levelOffered, licenceType, serviceType, fees }) => ({
      subCategory: levelOffered,
      item: isHalfDay(serviceType) ? halfDayItem(licenceType) : fullDayItem(licenceType),
      amount: Number(fees),
    }));

const { FLEXI_CARE_1, FLEXI_CARE_3, EMERGENCY_CARE } = PreschoolServiceType;

/** Leaves out the flexi care of kindergartens, which the page doesn't list. */
const getFlexiCareFees = (mains: readonly PreschoolFeesType[]): PlacedFee[] =>
  mains
    .filter(({ serviceType }) => serviceType === FLEXI_CARE_1 || serviceType === FLEXI_CARE_3)
    .filter(
      ({ licenceType }) =>
        licenceType === PreschoolType.EARLY_YEARS_CENTRE || licenceType === PreschoolType.CHILDCARE_CENTRE,
    )
    .map(({ serviceType, licenceType, fees }) => ({
      subCategory: serviceType,
      item: licenceType,
      amount: Number(fees),
    }));

const getEmergencyCareFees = (mains: readonly PreschoolFeesType[]): PlacedFee[] =>
  mains
    .filter(({ serviceType }) => serviceType === EMERGENCY_CARE)
    .map(({ fees }) => ({ subCategory: EMERGENCY_CARE, item: EMERGENCY_CARE, amount: Number(fees) }));

/** Groups fees by sub-category and item. If an item has several fees, the highest one counts. */
function highestByItem(fees: readonly PlacedFee[]): CategoryFees {
  const category = new Map<string, Map<string, number>>();
  for (const { subCategory, item, amount } of fees) {
    const items = category.get(subCategory) ?? new Map<string, number>();
    category.set(subCategory, items);
    items.set(item, Math.max(items.get(item) ?? amount, amount));
  }
  return category;
}

/** Groups the fees of a centre as its page lists them. A citizenship without fees has an empty category. */
export const consolidateFeesAndCharges = (
  mains: readonly PreschoolFeesType[],
): ReadonlyMap<PreschoolChildCitizenship, CategoryFees> =>
  new Map(
    PreschoolChildCitizenship.fn.values().map((citizenship) => {
      const own = mains.filter((fee) => fee.citizenship === citizenship);
      const fees = [...getPreschoolLevelFees(own), ...getFlexiCareFees(own), ...getEmergencyCareFees(own)];
      return [citizenship, highestByItem(fees)];
    }),
  );

const isOptional = ({ type }: PreschoolOtherCharges) => type.includes('Optional');

function sortIncidentalCharges(a: PreschoolOtherCharges, b: PreschoolOtherCharges): number {
  if (isOptional(a) !== isOptional(b)) return isOptional(a) ? 1 : -1;
  if (a.type === b.type) return 0;
  return a.type < b.type ? -1 : 1;
}

/** Merges charges of the same type into the first one, with the highest amount. */
function handleDuplicateIncidentalCharges(charges: readonly PreschoolOtherCharges[]): PreschoolOtherCharges[] {
  const byType = new Map<string, PreschoolOtherCharges>();
  for (const charge of charges) {
    const first = byType.get(charge.type) ?? charge;
    byType.set(charge.type, { ...first, amount: Math.max(first.amount, charge.amount) });
  }
  return [...byType.values()];
}

/** Lists each type of charge once, and optional charges last. */
export const convertIncidentalChargesToDisplay = (others: readonly PreschoolOtherCharges[]): PreschoolOtherCharges[] =>
  handleDuplicateIncidentalCharges(others.filter(({ type }) => type).sort(sortIncidentalCharges));
