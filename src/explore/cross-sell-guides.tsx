import {
  BenefitsContentType,
  BenefitsSection,
  CommonAnalyticsEvent,
  GeneralContentType,
} from '@contracts/analytics/vocabulary';
import { useRef } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import guideHeroImage from '@/assets/explore/guide-hero-image.png';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { useAppSelector } from '@/base/hooks';
import {
  Button,
  getDisableAccessibilityProps,
  Text,
  type Theme,
  ThemeSelector,
  useDebouncedOnPress,
} from '@/design-system';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { useGetRecommendedGuides } from './content-queries';
import { openGuidesLandingPage } from './guides-landing-page';
import { LatestContentList } from './sections/latest-content-list';

interface XSellGuidesBannerProps {
  imageBackgroundProps: { source: ImageSourcePropType };
  heroTitle: string;
  theme?: Theme;
  onPressHandler: () => void;
  buttonTitle: string;
  /** Shows a button, and makes the whole banner clickable. */
  showButton: boolean;
}

/** A banner with a title, and a picture in its lower part. */
export function XSellGuidesBanner(props: XSellGuidesBannerProps) {
  const { imageBackgroundProps, heroTitle, theme, buttonTitle, showButton } = props;
  const press = useDebouncedOnPress(props.onPressHandler);
  const content = (
    <>
      <Image {...imageBackgroundProps} accessible={false} resizeMode="cover" style={styles.picture} />
      <Text.H2 theme={theme} weight="bold" style={[styles.heroTitle, !showButton && styles.aboveVisiblePicture]}>
        {heroTitle}
      </Text.H2>
    </>
  );
  if (!showButton) return <View style={styles.banner}>{content}</View>;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${heroTitle} ${buttonTitle}`}
      testID="xsell-guides-banner"
      onPress={press}
      style={styles.banner}
    >
      {content}
      <View {...getDisableAccessibilityProps()} style={styles.button}>
        <Button theme={theme} size="small" design="secondary" title={buttonTitle} titleAlign="left" focusable={false} />
      </View>
    </TouchableOpacity>
  );
}

const TrackedView = withComponentTracker()(View);

const section = BenefitsSection.PAYMENT_SUCCESS_XSELL_GUIDE_REC;
const impression = {
  itemId: 'xsell_guide_rec_selection',
  contentType: BenefitsContentType.XSELL_GUIDE_REC,
  section,
};

const logSelection = (contentType: string, itemId: string) =>
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: contentType,
    item_id: itemId,
    section,
  });

/**
 * Recommends guides to a user who has just paid with a benefit. An experiment decides whether to show guides, only a
 * banner, or nothing.
 */
export function XSellGuidesRecSection({ theme }: { theme: Theme }) {
  const variant = useAppSelector(userProfileSelectors.getUserExperiments).X_SELL_GUIDE_REC?.variantType ?? 'NULL';
  const [guides, isLoading, error] = useGetRecommendedGuides({ contentSize: 3 });
  const isSelected = useRef(false);
  const isControl = variant === 'CONTROL';
  if (variant === 'NULL' || (isControl && (isLoading || error))) return null;

  /** Logs only the first tap, on whichever control. */
  function logFirstSelection() {
    if (!isSelected.current) logSelection(impression.contentType, impression.itemId);
    isSelected.current = true;
  }
  function openGuides() {
    logFirstSelection();
    logSelection(GeneralContentType.SEE_ALL_BUTTON, GeneralContentType.SEE_ALL_BUTTON);
    openGuidesLandingPage();
  }
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View
      testID="x-sell-guides-rec-section"
      style={[styles.section, { backgroundColor: Background }, isControl && styles.raised]}
    >
      <Text.H4
        theme={theme}
        weight="bold"
        accessibilityRole="header"
        style={isControl ? styles.titleInCard : styles.title}
      >
        Recommended for you
      </Text.H4>
      <TrackedView trackerConfig={{ isTracking: true, analyticsParams: impression }}>
        <XSellGuidesBanner
          imageBackgroundProps={{ source: guideHeroImage }}
          heroTitle="Discover government services and information."
          theme={theme}
          onPressHandler={openGuides}
          buttonTitle="Find out more"
          showButton={!isControl}
        />
        {isControl && (
          <LatestContentList
            contentTitle=""
            latestContents={guides}
            analytics={{
              contentType: GeneralContentType.GUIDES,
              recSectionType: section,
              latestSectionType: section,
            }}
            customSeeAllButton={
              <Button
                theme={theme}
                design="light"
                title="View all guides"
                onPress={openGuides}
                style={styles.allGuides}
              />
            }
            onItemPress={logFirstSelection}
          />
        )}
      </TrackedView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { borderRadius: 8 },
  raised: { boxShadow: '0 2px 12px rgba(40, 40, 40, 0.16)' },
  title: { marginBottom: 16 },
  titleInCard: { padding: 20 },
  // The background colour continues the picture above its upper edge, if the title is long.
  banner: { padding: 20, overflow: 'hidden', backgroundColor: '#E2ECFD' },
  picture: { position: 'absolute', left: 0, right: 0, bottom: 0, width: 'auto', height: 'auto', aspectRatio: 1.52 },
  heroTitle: { width: '75%' },
  aboveVisiblePicture: { marginBottom: 88 },
  // A tap on the button goes to the banner.
  button: { alignSelf: 'flex-start', marginTop: 16, pointerEvents: 'none' },
  allGuides: { marginTop: 24 },
});
