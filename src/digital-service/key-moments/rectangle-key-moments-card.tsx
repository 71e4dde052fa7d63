/*
 * Draws a full-width card with a picture on the left, texts in the middle and a chevron on the
 * right. A tap records the service as recently used if the card has an id, logs the event if
 * parameters were given, and then runs the navigation action. Colours come from the current theme,
 * except for the border of one variant. Picture and chevron are hidden from screen readers, which
 * leaves them the title and subtitle.
 */
import { CommonAnalyticsEvent } from '@contracts/analytics/vocabulary';
import type { NavigationAction } from '@contracts/core/navigation-action';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useState } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { AnalyticsLogger, type AnalyticsParameters } from '@/base/analytics/analytics-logger';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { getDisableAccessibilityProps, Text, ThemeSelector } from '@/design-system';
import { handleAction } from '@/navigation-action/handle-action';
import { RemoteImage } from '@/platform/ui/remote-image';
import { digitalServicesActions } from '../digital-services-slice';

interface RectangleKeyMomentsCardProps {
  /** The uuid of the service that the card opens. A tap then adds the service to the recent ones. */
  id?: string;
  imageUri?: string;
  title: string;
  subTitle?: string;
  /** Suffix of the test ids. */
  testID?: string;
  navigationAction?: NavigationAction;
  /**
   * Replaces the default style of the picture area rather than adding to it, so the width of 20%
   * is lost unless this style sets a width.
   */
  imageContainerStyle?: StyleProp<ViewStyle>;
  /** Logged with each tap. */
  analyticsParams?: AnalyticsParameters;
  /**
   * Changes nothing but the border colour.
   */
  variant?: 'default' | 'civlane';
  /**
   * Goes to the touchable unchanged. When left out it is undefined, so the platform's default
   * applies.
   */
  accessible?: boolean;
}

const CIVLANE_BORDER = '#6BEEEE';

export function RectangleKeyMomentsCard(props: RectangleKeyMomentsCardProps) {
  const { id, imageUri, title, subTitle, testID, navigationAction, analyticsParams, variant = 'default' } = props;
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const { ViewColors, IconColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  const { Background, Border } = ViewColors.Page.Primary;
  // Covers a missing address from the start and a failed download later. In both cases the blank
  // box takes the picture's place.
  const [hasNoPicture, setHasNoPicture] = useState(!imageUri);
  // With testID '0', idOf('icon') gives 'daily-life-key-moments-icon-0'. Without a testID the
  // parts have no test ids.
  const idOf = (part: string) => testID && `daily-life-key-moments-${part}-${testID}`;

  // Saving the recent access is started but not awaited, so a slow request doesn't hold up the
  // navigation. Logging also comes before the action, so the event is sent off even if the action
  // fails.
  const handlePress = async () => {
    if (id) void dispatch(digitalServicesActions.saveAndFetchRecentAccess(id));
    if (analyticsParams) AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, analyticsParams);
    await handleAction(navigationAction);
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessible={props.accessible}
      testID={idOf('container')}
      onPress={handlePress}
      style={[
        styles.card,
        { backgroundColor: Background, borderColor: variant === 'civlane' ? CIVLANE_BORDER : Border },
      ]}
    >
      <View {...getDisableAccessibilityProps()} style={props.imageContainerStyle ?? styles.pictureArea}>
        {hasNoPicture ? (
          <View testID={idOf('blank-image')} style={styles.noPicture} />
        ) : (
          <RemoteImage
            source={{ uri: imageUri }}
            resizeMode="contain"
            onError={() => setHasNoPicture(true)}
            testID={idOf('image')}
            style={styles.picture}
          />
        )}
      </View>
      <View style={styles.texts}>
        <Text.H4 theme={theme} testID={idOf('title')} accessibilityLabel={title}>
          {title}
        </Text.H4>
        {!!subTitle && (
          <Text.XSmall theme={theme} accessibilityLabel={subTitle} style={styles.subTitle}>
            {subTitle}
          </Text.XSmall>
        )}
      </View>
      <View {...getDisableAccessibilityProps()}>
        <MaterialIcons
          name="chevron-right"
          testID={idOf('icon')}
          style={[IconStyles.AppIcons.Base, { color: IconColors.Primary }]}
        />
      </View>
    </TouchableOpacity>
  );
}

/**
 * The texts take the width that the picture area and the chevron leave over, so long titles wrap
 * instead of pushing the chevron out of the card.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    marginBottom: 16,
    borderWidth: 1,
    borderRadius: 12,
  },
  pictureArea: { width: '20%' },
  picture: { width: 32, height: 32 },
  noPicture: { width: 24, height: 24, borderRadius: 4, backgroundColor: '#E0E4E5' },
  texts: { flex: 1 },
  subTitle: { marginTop: 4 },
});
