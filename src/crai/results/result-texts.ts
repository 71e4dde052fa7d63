import type { CraiApiDomain } from '@contracts/crai/crai-records';
import { formatToDistance } from '@/shared/location/distance';

/** "850m away"; nothing for an institution at the searched place itself, or without a distance. */
export const distanceText = ({ distanceFromQuery }: Pick<CraiApiDomain, 'distanceFromQuery'>): string | undefined =>
  distanceFromQuery ? `${formatToDistance(distanceFromQuery)} away` : undefined;
