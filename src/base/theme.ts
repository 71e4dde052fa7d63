/** THEME_2 is the theme for seniors: the same colours, larger type. */
export enum Theme {
  THEME_1 = 0,
  THEME_2 = 1,
}
