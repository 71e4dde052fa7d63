import type { LayoutRectangle } from 'react-native';
import { ExploreContentType } from './explore-content-type';

type Layout = Pick<LayoutRectangle, 'y' | 'height'>;
export type SectionLayouts = ReadonlyMap<ExploreContentType, Layout>;

/**
 * Calculates the sections' positions from their heights. When a section grows, browsers report that section, but not
 * the ones below it, which move.
 */
export function stacked(reported: SectionLayouts): SectionLayouts {
  const places = new Map<ExploreContentType, Layout>();
  let end: number | undefined;
  for (const kind of Object.values(ExploreContentType)) {
    const layout = reported.get(kind);
    if (!layout) continue;
    const y = end ?? layout.y;
    places.set(kind, { y, height: layout.height });
    end = y + layout.height;
  }
  return places;
}

/**
 * Returns the section with the largest visible share of its height. So a short section that is fully visible comes
 * before a long one that fills most of the screen. If several are equal, the first one wins.
 */
export function mostVisibleSection(
  layouts: SectionLayouts,
  top: number,
  bottom: number,
): ExploreContentType | undefined {
  let most: { kind?: ExploreContentType; share: number } = { share: -1 };
  for (const [kind, { y, height }] of layouts) {
    if (y + height < top || y > bottom) continue;
    const share = height > 0 ? (Math.min(bottom, y + height) - Math.max(top, y)) / height : 0;
    if (share > most.share) most = { kind, share };
  }
  return most.kind;
}
