/*
 * Draws a section with a heading, the key moment cards and a button that leads to the page with
 * all services. The load state of the content comes from the store, and nothing here starts the
 * load. While it is loading, a skeleton takes the place of the whole section.
 */
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { StyleSheet } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Button, GradientBackground, Text } from '@/design-system';
import { digitalServicesSelectors } from '@/digital-service/digital-services-slice';
import { KeyMoments } from '@/digital-service/key-moments/key-moments';
import { StretchedSkeleton } from '@/explore/sections/content-loaders';
import { LoadState } from '@/shared/loads/load-state';
import { openServiceLanding } from './open-service-landing';

/**
 * Shared by the cards and the button, so that presses on either are logged under the same section.
 */
const analytics = { section: HomepageComponents.SERVICES };
const GRADIENT = ['#F6F8FF', '#FFFFFF'];

/**
 * Heading, two cards and button. The last block ends at 272 + 48 = 320, which leaves 20 of the
 * skeleton's height of 340 below it.
 */
const blocks = [
  { x: 20, y: 24, width: 160, height: 24 },
  { x: 20, y: 64, width: 172, height: 188 },
  { x: 208, y: 64, width: 172, height: 188 },
  { x: 20, y: 272, width: 360, height: 48 },
];

/** Cards for key moments in life, with a button that opens all services. */
export const ServiceBundles = withComponentTracker()(function ServiceBundles() {
  const theme = useAppSelector(getTheme);
  const loadState = useAppSelector(digitalServicesSelectors.getContentLoadState);
  // Only LOADING stops here. After an error the section is still drawn, so the button to all
  // services stays within reach.
  if (loadState === LoadState.LOADING) return <StretchedSkeleton height={340} blocks={blocks} />;
  return (
    <GradientBackground colors={GRADIENT} startX={0} startY={0} endX={0} endY={1} style={styles.section}>
      <Text.H3 theme={theme} weight="bold" accessibilityRole="header" style={styles.title}>
        Services
      </Text.H3>
      <KeyMoments analytics={analytics} />
      <Button
        design="secondary"
        title="View all services"
        theme={theme}
        onPress={() => openServiceLanding(analytics.section)}
        style={styles.button}
      />
    </GradientBackground>
  );
});

const styles = StyleSheet.create({
  section: { paddingHorizontal: 20, paddingVertical: 24 },
  title: { marginBottom: 16 },
  button: { marginTop: 20 },
});
