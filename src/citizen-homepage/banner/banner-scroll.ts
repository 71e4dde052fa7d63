/** The height of the banner, and of the space that the content leaves free for it. */
export const NAV_BAR_HEIGHT = 77;

export interface BannerState {
  /** The last scroll offset of the content. */
  readonly offset: number;
  /** The visible height of the banner. */
  readonly height: number;
}

export const SHOWN_BANNER: BannerState = { offset: 0, height: NAV_BAR_HEIGHT };

/** Scrolling down always moves the banner out. It only comes back when the user reaches the top of the content. */
export function afterScroll({ offset, height }: BannerState, y: number): BannerState {
  if (y <= 0) return SHOWN_BANNER;
  const moved = height + offset - y;
  if (y > offset) return { offset: y, height: Math.max(0, moved) };
  return { offset: y, height: y <= NAV_BAR_HEIGHT ? Math.min(NAV_BAR_HEIGHT, moved) : height };
}
