import { PreschoolServiceModel } from '@contracts/preschool/preschool-enumerations';
import type { SearchByCentreCodesResponseDataApiDomain } from '@contracts/preschool/preschool-search';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { BlockButton, Scrollview, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { animateNextLayout } from '@/platform/layout-animation';
import { createSwipeRowGroup } from '@/platform/ui/swipe-row';
import { RetrySection } from '@/shared/widgets/retry-section';
import { MAX_BOOKMARKED_CENTRES, PreschoolBookmarkSelectors, removeBookmark } from '../bookmark-slice';
import { IndicationOfInterestAlertBox } from '../entry/indication-of-interest-alert-box';
import { useRegistrationDowntime } from '../entry/use-registration-downtime';
import { setSelectedPreschoolDetails } from '../selected-preschool-slice';
import { BookmarkEventSnackbar } from './bookmark-event-snackbar';
import { BookmarkListItem } from './bookmark-list-item';
import { NoCentresBookmarked } from './no-centres-bookmarked';
import { useInitialCentres } from './use-initial-centres';

type Centre = SearchByCentreCodesResponseDataApiDomain;

const isKindergarten = ({ serviceModel }: Centre) => serviceModel === PreschoolServiceModel.KN;

/** Lists the bookmarked centres. From here the user can register interest in them. */
export function BookmarkedCentresPage({ navigation, route }: RouteScreenProps<'psBookmarkPage'>) {
  const theme = useAppSelector(getTheme);
  const codes = useAppSelector(PreschoolBookmarkSelectors.getBookmarkCentreCodes);
  const { centres, hasFailed, load } = useInitialCentres(route.params?.initialBookmarkedCentres, codes.length > 0);
  const displayed = centres?.filter(({ centreCode }) => codes.includes(centreCode)) ?? [];
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;

  function content() {
    if (displayed.length > 0) return <CentreList centres={displayed} navigation={navigation} theme={theme} />;
    if (centres || codes.length === 0) return <NoCentresBookmarked theme={theme} />;
    return hasFailed && <RetrySection theme={theme} onRefresh={load} containerStyle={styles.retry} />;
  }

  return (
    <View style={[styles.page, { backgroundColor: Background }]}>
      {content()}
      <BookmarkEventSnackbar />
    </View>
  );
}

interface CentreListProps extends Pick<RouteScreenProps<'psBookmarkPage'>, 'navigation'> {
  centres: readonly Centre[];
  theme: Theme;
}

function CentreList({ centres, navigation, theme }: CentreListProps) {
  const dispatch = useAppDispatch();
  const isRegistrationDown = useRegistrationDowntime();
  const [rows] = useState(createSwipeRowGroup);

  const openDetails = () =>
    navigation.navigate('psResultDetailsPage', {
      isEnteredFromBookmark: true,
      isEnteredFromCRAI: false,
      isKinderGarten: false,
    });

  function remove(centreCode: string) {
    animateNextLayout();
    dispatch(removeBookmark(centreCode));
  }

  return (
    <Scrollview theme={theme} contentContainerStyle={styles.content}>
      <Text.H1
        theme={theme}
        accessibilityRole="header"
        style={[styles.title, isRegistrationDown && styles.titleAboveAlert]}
      >
        Bookmarked centres
      </Text.H1>
      <IndicationOfInterestAlertBox show={isRegistrationDown} containerStyle={styles.alert} />
      {centres.some(isKindergarten) && <ContactCentreMessage theme={theme} />}
      <NumCentresBookmarkedBanner theme={theme} count={centres.length} />
      {centres.map((centre) => (
        <BookmarkListItem
          key={centre.centreCode}
          centre={centre}
          group={rows}
          theme={theme}
          onPress={() => void dispatch(setSelectedPreschoolDetails(centre.centreCode, null, openDetails))}
          onDelete={() => remove(centre.centreCode)}
        />
      ))}
      {!centres.every(isKindergarten) && (
        <BlockButton
          theme={theme}
          title="Proceed to indicate interest"
          disabled={isRegistrationDown}
          onPress={() => navigation.navigate('psStartIndicationOfInterestPage')}
          style={styles.button}
        />
      )}
    </Scrollview>
  );
}

export function ContactCentreMessage({ theme }: { theme: Theme }) {
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  return (
    <View style={[styles.message, { backgroundColor: Background }]}>
      <Text.Body theme={theme} style={styles.centred}>
        {'Contact the centre directly to register\nfor kindergarten programmes.'}
      </Text.Body>
    </View>
  );
}

export function NumCentresBookmarkedBanner({ theme, count }: { theme: Theme; count: number }) {
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={[styles.banner, { borderColor: Border }]}>
      <Text.H5 theme={theme}>{`${count}/${MAX_BOOKMARKED_CENTRES} Centres Bookmarked`}</Text.H5>
    </View>
  );
}

const inset = ViewStyles.Page.paddingHorizontal;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  retry: { marginTop: 24 },
  content: { paddingHorizontal: 0 },
  title: { marginHorizontal: inset, marginBottom: 24 },
  titleAboveAlert: { marginBottom: 8 },
  alert: { marginHorizontal: inset, marginBottom: 24 },
  message: { paddingHorizontal: inset, paddingVertical: 16 },
  centred: { textAlign: 'center' },
  banner: { paddingHorizontal: inset, paddingVertical: 8, borderTopWidth: 1, borderBottomWidth: 1 },
  button: { marginHorizontal: inset, marginTop: 32 },
});
