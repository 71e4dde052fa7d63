import { CivlaneLogging, GeneralContentType } from '@contracts/analytics/vocabulary';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type ComponentProps, useRef, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { withModalTracker } from '@/analytics/with-modal-tracker';
import logo from '@/assets/citizen-homepage/civlane-logo.png';
import mascot from '@/assets/citizen-homepage/civlane-mascot.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Button, Text, type Theme, ThemeSelector } from '@/design-system';
import { windowSize } from '@/platform/device';
import { CarouselDots, SnapCarousel, type SnapCarouselHandle } from '@/platform/ui/snap-carousel';
import { ANNOUNCEMENT_GRADIENT, BaseCampaignAnnouncementModal } from './base-campaign-announcement-modal';
import { type AnnouncementProps, useAnnouncement, zvPageTitle } from './use-announcement';

/** The widths of the carousel and of a page, for the window's width at the start. In a narrower window, both shrink. */
export const SLIDER_WIDTH = 0.9 * windowSize().width;
export const ITEM_WIDTH = Math.round(SLIDER_WIDTH);

const STEPS: readonly { icon: ComponentProps<typeof MaterialIcons>['name']; text: string }[] = [
  { icon: 'assignment', text: '1. Describe the issue' },
  { icon: 'photo-camera', text: '2. Provide photos' },
  { icon: 'mail-outline', text: '3. Submit your report' },
];

const accentOf = (theme: Theme) => ThemeSelector.getThemeStyle(theme).TextColors.Hyperlink;

function WelcomePage({ theme }: { theme: Theme }) {
  return (
    <View style={[styles.page, styles.welcome]}>
      <Text.H2 theme={theme} accessibilityRole="header" style={styles.centred}>
        <Text.H2 theme={theme} style={{ color: accentOf(theme) }}>
          3 Simple Steps
        </Text.H2>
        {' to improve your neighbourhood'}
      </Text.H2>
      <View style={styles.logoLine}>
        <Image source={logo} style={styles.logo} />
        <Text.H3 theme={theme}>Civlane</Text.H3>
      </View>
      <Image source={mascot} style={styles.mascot} />
      <Text.Body theme={theme} style={styles.centred}>
        Swipe to learn more
      </Text.Body>
    </View>
  );
}

function StepsPage({ theme, onPress }: { theme: Theme; onPress: () => unknown }) {
  return (
    <View style={styles.page}>
      <Text.H5 theme={theme} style={{ color: accentOf(theme) }}>
        How it works
      </Text.H5>
      <Text.H2 theme={theme} accessibilityRole="header" style={styles.title}>
        {zvPageTitle}
      </Text.H2>
      <View style={styles.steps}>
        {STEPS.map(({ icon, text }) => (
          <View key={text} style={styles.step}>
            <View style={styles.disc}>
              <MaterialIcons name={icon} size={28} color={accentOf(theme)} />
            </View>
            <Text.H4 theme={theme} weight="regular" style={styles.stepText}>
              {text}
            </Text.H4>
          </View>
        ))}
      </View>
      <Button theme={theme} title="Make a report" onPress={onPress} />
    </View>
  );
}

/** The November campaign for reporting issues in the neighbourhood. It has two pages to swipe. */
export const CampaignAnnouncementModalWithPagination = withModalTracker({
  itemId: CivlaneLogging.ZV_CAMPAIGN_NOV,
  contentType: GeneralContentType.FEATURE_ANNOUNCEMENT,
})((props: AnnouncementProps) => {
  const theme = useAppSelector(getTheme);
  const { isOpen, close, openReportPage } = useAnnouncement(CivlaneLogging.ZV_CAMPAIGN_MAKE_A_REPORT_NOV, props);
  const carousel = useRef<SnapCarouselHandle>(null);
  const [page, setPage] = useState(0);
  const modalWidth = 0.9 * useWindowDimensions().width;
  if (!isOpen) return null;
  const pages = [
    <WelcomePage key="welcome" theme={theme} />,
    <StepsPage key="steps" theme={theme} onPress={openReportPage} />,
  ];
  return (
    <BaseCampaignAnnouncementModal
      visible
      theme={theme}
      gradientBackgroundProps={ANNOUNCEMENT_GRADIENT}
      onDismissModal={close}
      style={styles.column}
    >
      <SnapCarousel
        ref={carousel}
        data={pages}
        renderItem={({ item }) => item}
        sliderWidth={Math.min(SLIDER_WIDTH, modalWidth)}
        itemWidth={Math.min(ITEM_WIDTH, Math.round(modalWidth))}
        inactiveSlideOpacity={0.5}
        onSnapToItem={setPage}
      />
      <CarouselDots
        dotsLength={pages.length}
        activeDotIndex={page}
        onPressDot={(index) => carousel.current?.snapToItem(index)}
        dotStyle={styles.dot}
        containerStyle={styles.dots}
      />
    </BaseCampaignAnnouncementModal>
  );
});

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingBottom: 16 },
  page: { flexGrow: 1, paddingTop: 56, paddingHorizontal: 24 },
  welcome: { alignItems: 'center', justifyContent: 'space-between' },
  centred: { textAlign: 'center' },
  logoLine: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 20 },
  logo: { width: 32, height: 32 },
  mascot: { width: 140, height: 140, marginVertical: 12 },
  title: { marginTop: 4 },
  steps: { gap: 12, marginVertical: 20 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  stepText: { flexShrink: 1 },
  disc: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  dots: { paddingVertical: 12 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
