import { Theme, ThemeSelector } from '@/design-system';
import { Colors, FontFamilies, FontSizes } from './app-theme';

export const NavBarStyle = {
  navBarButtonColor: ThemeSelector.getThemeStyle(Theme.THEME_1).IconStyles.NavbarIcons.color,
  navBarTextColor: Colors.NAVBAR.TITLE,
  navBarTitleFontFamily: FontFamilies.SEMI_BOLD,
  navBarBackgroundColor: Colors.NAVBAR.BACKGROUND,
  statusBarTextColorScheme: 'dark',
  statusBarColor: Colors.NAVBAR.STATUS_BAR_COLOR,
  navBarNoBorder: false,
  navBarSubtitleColor: Colors.NAVBAR.TITLE,
  navBarSubtitleFontFamily: FontFamilies.REGULAR,
  navBarSubtitleFontSize: FontSizes.BODY,
  screenBackgroundColor: 'white',
} as const;
