/*
 * Searches the centres around a point and counts them by fee for a histogram. Both exported
 * functions get their matches from matchesAround, so they agree on what a match is. That step
 * leaves the fee range out: searchCentres applies it afterwards and then sorts, while countByFee
 * ignores it, so the bars also cover fees outside the chosen range.
 */
import { getDistanceBetweenTwoLatLngsInMetres } from '@/shared/location/distance';
import type { Coordinate } from '../../contracts/preschool/coordinate';
import {
  PreschoolServiceModel,
  PreschoolSortType,
  PreschoolType,
  PreschoolVacancyAvailability,
} from '../../contracts/preschool/preschool-enumerations';
import { PreschoolApiDomain, type PreschoolService } from '../../contracts/preschool/preschool-records';
import type {
  HistogramBinCount,
  PreschoolFilters,
  PreschoolPrefilters,
  PreschoolSortOption,
} from '../../contracts/preschool/search-records';
import type { Centre } from './centres';

const { CC, EYC, KN, DS, EYC_DS } = PreschoolServiceModel;
/**
 * A model can stand under several types: a DS centre is found both as childcare and as a
 * kindergarten.
 */
const modelsOf: Readonly<Record<PreschoolType, readonly PreschoolServiceModel[]>> = {
  [PreschoolType.CHILDCARE_CENTRE]: [CC, DS, EYC_DS],
  [PreschoolType.EARLY_YEARS_CENTRE]: [EYC, EYC_DS],
  [PreschoolType.KINDERGARTEN]: [KN, DS],
};

/**
 * One of the wanted types is enough, but the level must be among the centre's services. An empty
 * list of types matches no centre.
 */
export const isOfferedTo = ({ level, types }: PreschoolPrefilters, centre: Centre): boolean =>
  types.some((type) => modelsOf[type]?.includes(centre.serviceModel)) &&
  centre.services.some((service) => service.level === level);

/** The centre's services that suit the child, with only the prices for the child's citizenship. */
const servicesFor = ({ level, serviceType, childCitizenship }: PreschoolFilters, centre: Centre): PreschoolService[] =>
  centre.services
    .filter((service) => service.level === level && (!serviceType || service.type === serviceType))
    .map((service) => ({ ...service, prices: service.prices.filter(({ type }) => type === childCitizenship) }));

interface Match {
  readonly centre: Centre;
  readonly services: PreschoolService[];
  /** The highest fee, which the results show. */
  readonly fee?: number;
  /**
   * Metres from the point of the search, rounded to a whole number.
   */
  readonly distance: number;
}

/** Finds the centres that match all filters except the range of fees. */
function matchesAround(
  centres: readonly Centre[],
  { lat, lng }: Coordinate,
  radius: number,
  filters: PreschoolFilters,
) {
  const { foods, motherTongues, transportation } = filters;
  // Returning an empty array drops the centre, because flatMap flattens it away.
  return centres.flatMap((centre): Match | [] => {
    const { latitude, longitude } = centre.location;
    const distance = getDistanceBetweenTwoLatLngsInMetres({ lat, lng }, { lat: latitude, lng: longitude });
    const services = servicesFor(filters, centre);
    // An empty list of foods or languages sets no limit, and neither does transportation when it
    // is false. The radius is compared with the exact distance, before rounding.
    const isMatch =
      distance <= radius &&
      services.length > 0 &&
      isOfferedTo(filters, centre) &&
      (foods.length === 0 || foods.includes(centre.foodOffered)) &&
      (motherTongues.length === 0 || motherTongues.some((language) => centre.secondLanguages.includes(language))) &&
      (!transportation || centre.transportation);
    const fees = services.flatMap(({ prices }) => prices.map(({ price }) => price));
    // Math.max without arguments gives -Infinity, so a centre without prices gets undefined
    // instead. It stays a match.
    const fee = fees.length > 0 ? Math.max(...fees) : undefined;
    return isMatch ? { centre, services, fee, distance: Math.round(distance) } : [];
  });
}

const availabilities = PreschoolVacancyAvailability.fn.values();

/** The value by which a match is sorted. Matches without one come last, in both directions. */
function rankOf({ centre, fee, distance }: Match, { type }: PreschoolSortOption, { level }: PreschoolFilters) {
  if (type === PreschoolSortType.DISTANCE) return distance;
  if (type === PreschoolSortType.FEE) return fee;
  const vacancy = centre.vacancies.find((it) => it.level === level);
  // The position in the enum's list is negated, so in ascending order the availabilities that
  // stand later in that list come first. A centre without a vacancy entry for the level has no
  // rank.
  return vacancy && -availabilities.indexOf(vacancy.availability);
}

export function searchCentres(
  centres: readonly Centre[],
  location: Coordinate,
  radius: number,
  filters: PreschoolFilters,
  sortOption: PreschoolSortOption,
): PreschoolApiDomain[] {
  const { min = 0, max = Number.POSITIVE_INFINITY } = filters.feeRange ?? {};
  const ranked = matchesAround(centres, location, radius, filters)
    // A centre without a known fee matches, unless the range has a minimum.
    .filter(({ fee = 0 }) => fee >= min && fee <= max)
    .map((match) => ({ match, rank: rankOf(match, sortOption, filters) }));
  // Stands in for a missing rank. It is the largest value when ascending and the smallest when
  // descending, and so ends up last either way. Two missing ranks differ by 0 and leave the
  // decision to the distance.
  const last = sortOption.ascending ? Number.MAX_VALUE : -Number.MAX_VALUE;
  const direction = sortOption.ascending ? 1 : -1;
  // Equal ranks are ordered by distance, with the nearest first even when the sort is descending.
  return ranked
    .sort((a, b) => direction * ((a.rank ?? last) - (b.rank ?? last)) || a.match.distance - b.match.distance)
    .map(({ match: { centre, services, distance } }) => {
      // Takes out the fields that a search result doesn't carry, so they don't reach the response.
      const { operator, isXJVKindergarten, phoneNumber, ...record } = centre;
      return new PreschoolApiDomain({ ...record, services, distanceFromQuery: distance });
    });
}

/** Counts the matches in each bin of the fee histogram. Fees above the range count in the last bin. */
export function countByFee(
  centres: readonly Centre[],
  location: Coordinate,
  radius: number,
  filters: PreschoolFilters,
): HistogramBinCount[] {
  const { histogramBinInterval: width, histogramFeeRange: range } = filters;
  const counts = new Map<number, number>();
  for (const { fee } of matchesAround(centres, location, radius, filters)) {
    // Without a fee there is no bin to put the centre in, so the bins can add up to fewer centres
    // than a search finds.
    if (fee === undefined) continue;
    // Capping at one below the maximum keeps high fees in the last bin. With a range from 0 to
    // 3000 and a width of 200, a fee of 3400 becomes 2999 and lands in bin 2800, while 680 lands
    // in bin 600.
    const lowest = Math.min(fee, range.max - 1) - range.min;
    const binLowerLimit = range.min + Math.floor(lowest / width) * width;
    counts.set(binLowerLimit, (counts.get(binLowerLimit) ?? 0) + 1);
  }
  // Bins without a centre are left out, and the others come in the order in which they were first
  // met, not by fee.
  return [...counts].map(([binLowerLimit, count]) => ({ binLowerLimit, count }));
}
