/*
 * Draws a card with a header above a column of rows, and logs taps on the header. `BaseCard` hands
 * its test id, theme and disabled state to `CardHeader`, unless a custom header takes its place.
 * The header becomes a button when it has a handler and isn't disabled. `withComponentTracker`
 * wraps the card and adds the tracking of its impressions.
 */
import { CommonAnalyticsEvent } from '@contracts/analytics/vocabulary';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import {
  SHADOWED_FULL_WIDTH,
  StatusPill,
  type StatusType,
  Text,
  type Theme,
  ThemeSelector,
  ViewWithShadow,
} from '@/design-system';
import { ContainerPadding } from '@/shared/widgets/app-theme';
import { contructItemIdByTitle } from './item-id';
import { withComponentTracker } from './with-component-tracker';

interface BaseCardHeaderProps {
  title?: string;
  /** The English title, for the analytics. */
  titleEN?: string;
  description?: string;
  statusPillText?: string;
  statusPillType?: StatusType;
  /** Shown next to the title, or at the right end of its line. */
  customItem?: { element: ReactNode; alignment?: 'left' | 'right' };
  /**
   * Its presence also draws the arrow, which stays, in the disabled colour, when the header can't
   * be pressed.
   */
  onClick?: () => void;
  style?: StyleProp<ViewStyle>;
  theme?: Theme;
  /**
   * Takes precedence over the card's own value, because `headerProps` is spread last. With `false`
   * here, the header of a disabled card stays clickable.
   */
  isDisabled?: boolean;
}

interface BaseCardProps {
  theme?: Theme;
  /** Style of the card's contents. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
  headerProps?: BaseCardHeaderProps;
  /** Replaces the whole header. */
  customHeader?: ReactNode;
  /** The rows. Empty entries are left out. */
  items?: readonly ReactNode[];
  isDisabled?: boolean;
}

function CardHeader({ testID, ...props }: BaseCardHeaderProps & { testID?: string }) {
  const { title, titleEN, description, statusPillText, customItem, onClick, theme, isDisabled = false } = props;
  const { TextColors, IconColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  // With the id `card`, a part is named `card-header-content`; without one, `header-content`. The
  // card's own fallback, `base-card`, isn't passed down.
  const prefix = testID ? `${testID}-` : '';
  const textStyle = isDisabled && { color: TextColors.Disabled };

  const content = (
    <View testID={`${prefix}header-content`} style={[styles.header, props.style]}>
      <View style={styles.column}>
        {!!statusPillText && (
          <StatusPill
            theme={theme}
            label={statusPillText}
            statusType={props.statusPillType}
            style={styles.pill}
            testID={`${prefix}header-status-pill`}
          />
        )}
        {(!!title || !!customItem) && (
          <View style={styles.titleLine}>
            {!!title && (
              <Text.H4 theme={theme} testID={`${prefix}header-title-text`} style={[styles.title, textStyle]}>
                {title}
              </Text.H4>
            )}
            {customItem && (
              <View style={customItem.alignment === 'right' && styles.atLineEnd}>{customItem.element}</View>
            )}
          </View>
        )}
        {!!description && (
          <Text.H5 theme={theme} testID={`${prefix}header-description-text`} style={textStyle}>
            {description}
          </Text.H5>
        )}
      </View>
      {onClick && (
        <MaterialIcons
          name="keyboard-arrow-right"
          testID={`${prefix}header-arrow-icon`}
          style={[IconStyles.AppIcons.Base, { color: isDisabled ? IconColors.Disabled : IconColors.Primary }]}
        />
      )}
    </View>
  );
  // A disabled header is still drawn, but gets no button role and no press handler.
  if (!onClick || isDisabled) return content;

  const handlePress = () => {
    // The tap is logged first, so it counts even if `onClick` throws. The English title gives an
    // id that doesn't depend on the language of `title`.
    const itemId = contructItemIdByTitle(titleEN);
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, { content_type: itemId, item_id: itemId });
    onClick();
  };
  // The label joins the texts that are present: a pill "New" and a title "Card" without a
  // description give "New, Card".
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[statusPillText, title, description].filter(Boolean).join(', ')}
      testID={`${prefix}header-clickable`}
      onPress={handlePress}
    >
      {content}
    </TouchableOpacity>
  );
}

/** A full-width card with a header and rows. With a `trackerConfig`, its impression is logged. */
export const BaseCard = withComponentTracker()(function BaseCard(props: BaseCardProps) {
  const { theme, style, testID, headerProps, customHeader, items = [], isDisabled } = props;
  const { Primary, Secondary } = ThemeSelector.getThemeStyle(theme).ViewColors.Page;
  // Each row has its separator above it, so a card without rows has none. Row numbers double as
  // React keys and count the rows that are left: when a `null` becomes a row, the numbers of those
  // after it grow by one.
  return (
    <ViewWithShadow
      theme={theme}
      shadowPositions={{ top: true, bottom: true }}
      style={styles.place}
      contentContainerStyle={[styles.card, { backgroundColor: Primary.Background }, style]}
      testID={testID || 'base-card'}
    >
      {customHeader || <CardHeader theme={theme} isDisabled={isDisabled} testID={testID} {...headerProps} />}
      {items.filter(Boolean).map((item, index) => (
        <View key={index} testID={`item-${index}`}>
          <View style={[styles.separator, { backgroundColor: Secondary.Border }]} />
          {item}
        </View>
      ))}
    </ViewWithShadow>
  );
});

/**
 * The automatic margin of `atLineEnd` takes the free space in the title's line, which pushes the
 * custom item to the right. `flexShrink` lets a long title give way to that item.
 */
const styles = StyleSheet.create({
  place: SHADOWED_FULL_WIDTH,
  card: { paddingHorizontal: ContainerPadding.HORIZONTAL },
  header: { flexDirection: 'row', alignItems: 'center', paddingVertical: 20 },
  column: { flex: 1 },
  pill: { alignSelf: 'flex-start', marginBottom: 8 },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  atLineEnd: { marginLeft: 'auto' },
  title: { flexShrink: 1 },
  separator: { height: 1 },
});
