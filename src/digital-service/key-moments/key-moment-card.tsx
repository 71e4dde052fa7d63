/*
 * Draws one key moment as a tappable card with a picture, an optional category pill, a title and
 * an optional subtitle. The picture gives way to a grey placeholder when there is no address or
 * loading fails. A tap runs the caller's callback, logs the event if parameters were given, and
 * then hands the navigation action to handleAction. The pill is hidden from screen readers, and a
 * separate label reads the category out last instead.
 */
import { CommonAnalyticsEvent } from '@contracts/analytics/vocabulary';
import type { NavigationAction } from '@contracts/core/navigation-action';
import { useState } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { AnalyticsLogger, type AnalyticsParameters } from '@/base/analytics/analytics-logger';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import {
  AccessibilityOnly,
  GradientBackground,
  getDisableAccessibilityProps,
  Pill,
  Text,
  ThemeSelector,
} from '@/design-system';
import { handleAction } from '@/navigation-action/handle-action';
import { RemoteImage } from '@/platform/ui/remote-image';

interface KeyMomentCardProps {
  title: string;
  subTitle?: string;
  imageUri?: string;
  /** The card's category. */
  pillLabel?: string;
  /** Suffix of the test ids. */
  testID?: string;
  style?: StyleProp<ViewStyle>;
  navigationAction?: NavigationAction;
  /** Logged with each tap. */
  analyticsParams?: AnalyticsParameters;
  /**
   * Called first on each tap. If it throws, neither the logging nor the navigation of that tap
   * takes place.
   */
  onPressCallback?: () => void;
}

/**
 * Runs diagonally, from the top left corner (0, 0) to the bottom right corner (1, 1).
 */
const GRADIENT = ['#F3F0FF', '#EEF5FF', '#FFF6FB'];

export function KeyMomentCard(props: KeyMomentCardProps) {
  const { title, subTitle, imageUri, pillLabel, testID, style, navigationAction, analyticsParams } = props;
  const theme = useAppSelector(getTheme);
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  // Starts as true without an address and becomes true when RemoteImage reports an error, so both
  // cases end in the same placeholder.
  const [hasNoPicture, setHasNoPicture] = useState(!imageUri);
  // With testID '1', idOf('title') gives 'key-moment-card-title-1'. Without a testID the parts get
  // no id either, rather than one that ends in 'undefined'.
  const idOf = (part: string) => testID && `key-moment-card-${part}-${testID}`;

  // The event is logged before the action starts, so it doesn't depend on how the navigation turns
  // out. The action's promise is not awaited.
  const handlePress = () => {
    props.onPressCallback?.();
    if (analyticsParams) AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, analyticsParams);
    void handleAction(navigationAction);
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      testID="key-moment-card"
      onPress={handlePress}
      style={[styles.card, { borderColor: Border }, style]}
    >
      <GradientBackground colors={GRADIENT} startX={0} startY={0} endX={1} endY={1} style={styles.content}>
        {hasNoPicture ? (
          <View testID={idOf('image-placeholder')} style={[styles.picture, styles.noPicture]} />
        ) : (
          <RemoteImage
            source={{ uri: imageUri }}
            resizeMode="contain"
            onError={() => setHasNoPicture(true)}
            testID={idOf('image')}
            style={styles.picture}
          />
        )}
        {!!pillLabel && (
          <View {...getDisableAccessibilityProps()} style={styles.pill}>
            <Pill label={pillLabel} showIndicator={false} theme={theme} testID={idOf('pill')} />
          </View>
        )}
        <Text.Body theme={theme} weight="semi-bold" testID={idOf('title')}>
          {title}
        </Text.Body>
        {!!subTitle && (
          <Text.XSmall theme={theme} testID={idOf('subtitle')} style={styles.subTitle}>
            {subTitle}
          </Text.XSmall>
        )}
        {!!pillLabel && <AccessibilityOnly accessibilityLabel={`Category, ${pillLabel}`} readLast />}
      </GradientBackground>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    borderWidth: 2,
    borderRadius: 12,
    overflow: 'hidden',
    boxShadow: '0 2px 8px rgba(96, 72, 160, 0.16)',
  },
  content: { flexGrow: 1, padding: 16 },
  picture: { width: 48, height: 48, marginBottom: 12 },
  noPicture: { borderRadius: 8, backgroundColor: '#E0E4E5' },
  pill: { alignSelf: 'flex-start', maxWidth: '100%', marginBottom: 8 },
  subTitle: { marginTop: 4 },
});
