export const ColorUtil = {
  /** Converts "#RRGGBB" and an opacity in per cent to "#RRGGBBAA". */
  getHexColorWithOpacity(color: string, opacity: number): string {
    const alpha = Math.round((Math.min(Math.max(opacity, 0), 100) / 100) * 255);
    return color + alpha.toString(16).padStart(2, '0').toUpperCase();
  },
};
