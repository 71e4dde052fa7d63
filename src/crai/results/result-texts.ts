import type { CraiApiDomain } from '@contracts/crai/crai-records';
import { formatToDistance } from '@/shared/location/distance';

/** Returns for instance "850m away". Undefined if the distance is 0 or unknown. */
export const distanceText = ({ distanceFromQuery }: Pick<CraiApiDomain, 'distanceFromQuery'>): string | undefined =>
  distanceFromQuery ? `${formatToDistance(distanceFromQuery)} away` : undefined;
