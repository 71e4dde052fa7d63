import type { ImageSourcePropType } from 'react-native';
import explore from '@/assets/navigation/tab-explore.png';
import home from '@/assets/navigation/tab-home.png';
import { useAppSelector } from '@/base/hooks';
import { getLanguage, getTheme } from '@/base/profile-state';
import { ErrorPageDisplay } from '@/error-pages/error-page-display';
import { translateContext } from '@/i18n/translate';
import { AlertsAndPermissionsKeys, BottomTabsKeys } from '@/i18n/translation-keys';
import { withShowBottomTabOnFocus } from './helpers/bottom-tab-pages';
import type { ScreenEntry, ScreenMap } from './helpers/screen-map';
import { BOTTOM_TAB_HEIGHT } from './helpers/sizes';

interface ComingSoonProps {
  /** A translation key. */
  label: string;
  picture: ImageSourcePropType;
}

function ComingSoon({ label, picture }: ComingSoonProps) {
  const theme = useAppSelector(getTheme);
  const language = useAppSelector(getLanguage);
  return (
    <ErrorPageDisplay
      theme={theme}
      title={translateContext(label, language)}
      description={translateContext(AlertsAndPermissionsKeys.MessageComingSoon, language)}
      imageSource={picture}
      contentContainerStyle={{ justifyContent: 'center', paddingBottom: BOTTOM_TAB_HEIGHT }}
    />
  );
}

const placeholder = (label: string, picture: ImageSourcePropType): ScreenEntry => ({
  component: withShowBottomTabOnFocus(() => <ComingSoon label={label} picture={picture} />),
  options: { headerShown: false },
});

/** The first pages of the tabs, each until its feature brings its own. */
export const citizenHomepageScreens: ScreenMap = {
  citizenHomepage: { ...placeholder(BottomTabsKeys.tabHome, home), setScreenName: () => 'home' },
};
export const explorePageScreens: ScreenMap = { explorePage: placeholder(BottomTabsKeys.tabExplore, explore) };
