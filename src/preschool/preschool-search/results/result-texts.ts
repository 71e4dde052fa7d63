import type { PreschoolServiceModel, PreschoolType } from '@contracts/preschool/preschool-enumerations';
import type { PreschoolApiDomain } from '@contracts/preschool/preschool-records';
import type { PreschoolFilters } from '@contracts/preschool/search-records';
import { inDollars } from '@/base/format-currency';
import { formatToDistance } from '@/shared/location/distance';
import {
  getDefaultServiceTypeToDisplay,
  getPreschoolServiceTypeDisplay,
  transformPreschoolServiceModelToPreschoolType,
} from '../display/search-display';

/** For example "850m away". Null if the distance is unknown. */
export const distanceLabel = ({ distanceFromQuery }: Pick<PreschoolApiDomain, 'distanceFromQuery'>): string | null =>
  typeof distanceFromQuery === 'number' ? `${formatToDistance(distanceFromQuery)} away` : null;

/** The highest price of all services, regardless of the filter. */
export function highestPrice({ services }: Pick<PreschoolApiDomain, 'services'>): number | undefined {
  const prices = services.flatMap((service) => service.prices.map(({ price }) => price));
  return prices.length > 0 ? Math.max(...prices) : undefined;
}

export const priceText = (price: number | undefined): string =>
  price !== undefined && price > 0 ? inDollars(price) : '$ —';

/** The name of the service that was searched for. Otherwise that of the centre's longest service. */
export const serviceLabel = (
  { serviceModel, services }: Pick<PreschoolApiDomain, 'serviceModel' | 'services'>,
  { level, serviceType }: Pick<PreschoolFilters, 'level' | 'serviceType'>,
): string | undefined =>
  getPreschoolServiceTypeDisplay(
    serviceModel,
    level,
    serviceType ?? getDefaultServiceTypeToDisplay(services.map(({ type }) => type)),
  );

/** Undefined for a type that this version of the app doesn't know. The centre is then shown without a type. */
export function knownPreschoolType(
  serviceModel: PreschoolServiceModel,
  selectedTypes?: readonly PreschoolType[],
  isEnteredFromBookmark?: boolean,
): PreschoolType | undefined {
  try {
    return transformPreschoolServiceModelToPreschoolType(serviceModel, selectedTypes, isEnteredFromBookmark);
  } catch {
    return undefined;
  }
}
