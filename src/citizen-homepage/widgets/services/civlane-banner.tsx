/*
 * Draws a section with a mascot, a heading and cards that open neighbourhood services in a web
 * view. The content of the cards is fixed in constants that are made once, when the module loads.
 * A feature flag decides between two layouts, with or without the card for booking facilities, and
 * the subtitle changes with it.
 */
import { HomepageContentType } from '@contracts/analytics/vocabulary';
import { NavigationAction } from '@contracts/core';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { Image, StyleSheet, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import mascot from '@/assets/citizen-homepage/civlane-mascot.png';
import { QELDomain, QELS3DomainUrl } from '@/base/environment';
import { useAppSelector, useFlag } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { GradientBackground, getDisableAccessibilityProps, Text } from '@/design-system';
import { KeyMomentCard } from '@/digital-service/key-moments/key-moment-card';
import { RectangleKeyMomentsCard } from '@/digital-service/key-moments/rectangle-key-moments-card';
import { useTranslation } from '@/i18n/translate';
import { HomeKeys } from '@/i18n/translation-keys';

/**
 * Describes the navigation without starting it: the card that receives the action carries it out.
 * The path is appended to the domain as it stands, so it brings its own leading slash.
 */
const openInWebView = (pageTitle: string, path: string) =>
  new NavigationAction({ viewType: 'mobile', route: 'webViewModal', pageTitle, payload: { url: QELDomain + path } });

/**
 * Spread into a KeyMomentCard when facilities can be booked, and into a RectangleKeyMomentsCard
 * otherwise, so the fields have to suit the props of both.
 */
const report = {
  title: 'Report an issue in your neighbourhood',
  subTitle: 'and 2 other services',
  imageUri: `${QELS3DomainUrl}/digital-services/neighbourhood-issue.png`,
  navigationAction: openInWebView(
    'Report an issue in your neighbourhood',
    '/digital-services/report-neighbourhood-issue',
  ),
  analyticsParams: { content_type: HomepageContentType.CIVLANE_BANNER, item_id: HomepageComponents.CIVLANE_BANNER },
};

/**
 * Shown whatever the flag says, and always as a rectangle below the other cards.
 */
const neighbour = {
  title: 'Doze Zaviriraz',
  subTitle: 'and 1 other service',
  imageUri: `${QELS3DomainUrl}/digital-services/help-neighbour.png`,
  navigationAction: openInWebView('Doze Zaviriraz', '/digital-services/help-neighbour'),
  analyticsParams: {
    content_type: HomepageContentType.HELPNEIGHBOUR_BANNER,
    item_id: HomepageComponents.HELPNEIGHBOUR_BANNER,
  },
};

/**
 * Only shown with the flag on, beside the report card. Unlike the other two, it has no subtitle.
 */
const facilities = {
  title: 'Book public facilities and spaces',
  imageUri: `${QELS3DomainUrl}/digital-services/book-public-facilities.png`,
  navigationAction: openInWebView('Book public facilities and spaces', '/services/book-facilities'),
  analyticsParams: {
    content_type: HomepageContentType.BOOKFACILITIES_BANNER,
    item_id: HomepageComponents.BOOKFACILITIES_BANNER,
  },
};

/**
 * Runs from top to bottom, because the start and end points below differ only in `endY`.
 */
const GRADIENT = ['#E4FBFB', '#F3FAFF', '#FFFFFF'];

/** Services for the user's neighbourhood. */
export const CivlaneBanner = withComponentTracker()(function CivlaneBanner() {
  const theme = useAppSelector(getTheme);
  // Switches the subtitle and the cards together. If only one of them followed the flag, the text
  // could promise something that the cards don't offer.
  const canBookFacilities = useFlag('BOOK_FACILITIES_TOGGLE');
  const title = useTranslation(HomeKeys.titleCivlane);
  return (
    <GradientBackground colors={GRADIENT} startX={0} startY={0} endX={0} endY={1} style={styles.section}>
      <Image {...getDisableAccessibilityProps()} source={mascot} resizeMode="contain" style={styles.mascot} />
      <View style={styles.texts}>
        <Text.H3 theme={theme} weight="bold" accessibilityRole="header">
          {title}
        </Text.H3>
        <Text.Body {...getDisableAccessibilityProps()} theme={theme} style={styles.subtitle}>
          {canBookFacilities
            ? 'Explore services related to your\nneighbourhood.'
            : 'Report municipal issues and help people in need around your neighbourhood.'}
        </Text.Body>
      </View>
      {canBookFacilities ? (
        <View style={styles.pair}>
          <KeyMomentCard {...report} style={styles.half} />
          <KeyMomentCard {...facilities} style={styles.half} />
        </View>
      ) : (
        <RectangleKeyMomentsCard {...report} variant="civlane" />
      )}
      <RectangleKeyMomentsCard {...neighbour} variant="civlane" />
    </GradientBackground>
  );
});

/**
 * Two halves need 140 + 16 + 140 = 296 points, and 336 with the section's padding of 20 on either
 * side. A section of 320 leaves only 280, so the second card wraps and `flexGrow` widens both to
 * full rows. The mascot is positioned absolutely and takes no room in the layout: it reaches 12 +
 * 88 = 100 points in from the right, while the texts end at 20 + 88 = 108.
 */
const styles = StyleSheet.create({
  section: { paddingTop: 24, paddingBottom: 8, paddingHorizontal: 20 },
  mascot: { position: 'absolute', top: 12, right: 12, width: 88, height: 88 },
  // Leaves room for the mascot.
  texts: { marginRight: 88, marginBottom: 16 },
  subtitle: { marginTop: 4 },
  // Wraps the cards into a column when they would be too narrow for the word "neighbourhood".
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, marginBottom: 16 },
  half: { flexGrow: 1, flexBasis: 140 },
});
