import type { LayoutRectangle } from 'react-native';
import type { ExploreContentType } from './explore-content-type';

export type SectionLayouts = ReadonlyMap<ExploreContentType, Pick<LayoutRectangle, 'y' | 'height'>>;

/**
 * The section of which the largest share lies between the two offsets, so that a short one that is all in view comes
 * before a long one that fills most of it. Of equals the first.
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
