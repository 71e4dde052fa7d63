/*
 * Introduces the preschool search and leads on to the choice of a level. A feature flag hides the
 * link to the availability legend, and a downtime of the registration adds an alert above the
 * button. Neither of them blocks the search itself. The button clears the search state before it
 * navigates, so each start from here is a fresh one.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import heroPreschoolSearch from '@/assets/preschool/hero-preschool-search.png';
import { useAppDispatch, useAppSelector, useFlag } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { BlockButton, Scrollview, Text, ThemeSelector, ViewStyles } from '@/design-system';
import { touchArea } from '@/platform/ui/touch-area';
import { MAX_BOOKMARKED_CENTRES } from '../bookmark-slice';
import { useBookmarksInHeader } from '../bookmarks/use-bookmarks-in-header';
import { resetPreschoolSearch } from '../search-slice';
import { IndicationOfInterestAlertBox } from './indication-of-interest-alert-box';
import { openMoreInfoModal } from './more-info-modal';
import { useRegistrationDowntime } from './use-registration-downtime';

/** The first page of the preschool search. */
export function DisclaimerPage({ navigation }: RouteScreenProps<'psDisclaimerPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  // Affects only the link to the legend; the rest of the page stays the same.
  const isVacancyHidden = useFlag('PRESCHOOL_SEARCH_HIDE_VACANCY');
  const isRegistrationDown = useRegistrationDowntime();
  useBookmarksInHeader(navigation);

  function handleNextButtonOnPress() {
    // Comes before the navigation, so that the next page doesn't open with the choices of an
    // earlier search. Going back to this page and pressing the button again discards the choices
    // once more.
    dispatch(resetPreschoolSearch());
    navigation.navigate('psPrefilterLevelPage');
  }

  // A plain function called within the paragraph, not a component, so it can use the theme without
  // a prop. Its regular weight stands out from the light weight of the text around it.
  const emphasised = (text: string) => (
    <Text.H4 theme={theme} weight="regular">
      {text}
    </Text.H4>
  );
  // The link's icon and its text both take the Hyperlink colour, so they look like one element.
  const { TextColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  return (
    <Scrollview theme={theme}>
      <Text.H1 theme={theme} accessibilityRole="header">
        Preschool Search
      </Text.H1>
      <View style={styles.hero}>
        <Image source={heroPreschoolSearch} accessible={false} resizeMode="cover" style={styles.picture} />
      </View>
      <Text.H4 theme={theme} weight="light">
        Use this {emphasised('self-help tool')} and {emphasised(`bookmark up to ${MAX_BOOKMARKED_CENTRES}`)} of your
        preferred preschool centres.
        {'\n\n'}
        You may indicate your interest {emphasised('within 1 year')} from the intended enrolment date.
      </Text.H4>
      {!isVacancyHidden && (
        <TouchableOpacity
          accessibilityRole="button"
          testID="more-information"
          {...touchArea(12)}
          onPress={() => openMoreInfoModal(navigation)}
          style={styles.moreInfo}
        >
          <MaterialIcons name="info-outline" style={[IconStyles.ComponentIcons, { color: TextColors.Hyperlink }]} />
          <Text.Body theme={theme} weight="semi-bold" style={{ color: TextColors.Hyperlink }}>
            More information
          </Text.Body>
        </TouchableOpacity>
      )}
      <IndicationOfInterestAlertBox show={isRegistrationDown} containerStyle={styles.downtime} />
      <View style={styles.spacer} />
      <BlockButton theme={theme} title="Search for a preschool" onPress={handleNextButtonOnPress} />
    </Scrollview>
  );
}

/**
 * The padding of `hero` has to follow the spread to override a value from there. The picture's
 * height results from its width: 375 points wide gives 375 / (75 / 32) = 160 points. The spacer
 * takes up free height to push the button down, and keeps at least 32 points above it if the
 * content is long.
 */
const styles = StyleSheet.create({
  hero: { ...ViewStyles.FullWidth, paddingHorizontal: 0, marginVertical: 24 },
  picture: { width: '100%', height: 'auto', aspectRatio: 75 / 32 },
  moreInfo: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8, marginTop: 24 },
  downtime: { marginTop: 24 },
  spacer: { flexGrow: 1, minHeight: 32 },
});
