/** Of the banner, and of the room that the content leaves for it. */
export const NAV_BAR_HEIGHT = 77;

export interface BannerState {
  /** Where the content was last. */
  readonly offset: number;
  /** How much of the banner is in view. */
  readonly height: number;
}

export const SHOWN_BANNER: BannerState = { offset: 0, height: NAV_BAR_HEIGHT };

/** The banner leaves with the content, wherever that is, and comes back with its top. */
export function afterScroll({ offset, height }: BannerState, y: number): BannerState {
  if (y <= 0) return SHOWN_BANNER;
  const moved = height + offset - y;
  if (y > offset) return { offset: y, height: Math.max(0, moved) };
  return { offset: y, height: y <= NAV_BAR_HEIGHT ? Math.min(NAV_BAR_HEIGHT, moved) : height };
}
