import type { CraiApiDomain } from '@contracts/crai/crai-records';
import { formatToDistance } from '@/shared/location/distance';

/** "850m away"; nothing for an institution at the searched place itself, or without a distance. */
export const distanceText = ({ distanceFromQuery }: Pick<CraiApiDomain, 'distanceFromQuery'>): string | undefined =>
  distanceFromQuery ? `${formatToDistance(distanceFromQuery)} away` : undefined;

export interface ResultSummary {
  /** "12 results"; for a search around a place more follows, maybe "Near Me • " at first. */
  readonly count: string;
  /** "Within 2km" */
  readonly distance?: string;
}

export interface SearchKind {
  readonly isSearchByInstitution?: boolean;
  readonly isSearchByCurrentLocation?: boolean;
}

export function resultSummary(total: number, radius: number, kind: SearchKind): ResultSummary {
  const count = `${total} ${total === 1 ? 'result' : 'results'}`;
  if (kind.isSearchByInstitution) return { count };
  return {
    count: `${count} • ${kind.isSearchByCurrentLocation ? 'Near Me • ' : ''}`,
    distance: `Within ${formatToDistance(radius)}`,
  };
}
