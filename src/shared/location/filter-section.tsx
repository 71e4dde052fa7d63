import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { InfoTooltipIcon, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';

interface ViewMoreButtonProps {
  theme?: Theme;
  viewMoreLabel?: string;
  viewLessLabel?: string;
  isShowViewMoreButton: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Link that expands and collapses a long section. */
export function ViewMoreButton(props: ViewMoreButtonProps) {
  const { theme, viewMoreLabel = 'View more', viewLessLabel = 'View less', isShowViewMoreButton, onPress } = props;
  return (
    <View testID="viewMoreButton" style={[styles.viewMore, props.style]}>
      <Text.Hyperlink theme={theme} testID="viewMoreLabel" accessibilityRole="button" onPress={onPress}>
        {isShowViewMoreButton ? viewMoreLabel : viewLessLabel}
      </Text.Hyperlink>
    </View>
  );
}

interface FilterSectionProps extends Pick<ViewMoreButtonProps, 'theme' | 'viewMoreLabel' | 'viewLessLabel'> {
  title: string;
  /** Shown at the end of the title's line. */
  besideTitle?: ReactNode;
  /** With these callbacks, the title has an information icon and a "Learn more" link. */
  tooltipOnPress?: () => void;
  learnMoreOnPress?: () => void;
  /** Whether the section is expanded. */
  isViewMore?: boolean;
  viewMoreOnPress?: () => void;
  children?: ReactNode;
}

/** A section with a title, in the filter of a place search. */
export function FilterSection(props: FilterSectionProps) {
  const { theme, title, tooltipOnPress, learnMoreOnPress, isViewMore = false, viewMoreOnPress, children } = props;
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View testID="filterSection" style={[styles.section, { borderColor: Border }]}>
      <View style={styles.header}>
        <View style={styles.heading}>
          <Text.H4 theme={theme} testID="title" accessibilityRole="header" style={styles.title}>
            {title}
          </Text.H4>
          {tooltipOnPress && (
            <View testID="tooltip">
              <InfoTooltipIcon theme={theme} accessibilityLabel={`About: ${title}`} onPress={tooltipOnPress} />
            </View>
          )}
        </View>
        {props.besideTitle}
        {learnMoreOnPress && (
          <Text.Hyperlink theme={theme} testID="learnMore" onPress={learnMoreOnPress}>
            Learn more
          </Text.Hyperlink>
        )}
      </View>
      {children}
      {viewMoreOnPress && (
        <ViewMoreButton
          theme={theme}
          viewMoreLabel={props.viewMoreLabel}
          viewLessLabel={props.viewLessLabel}
          isShowViewMoreButton={!isViewMore}
          onPress={viewMoreOnPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { ...ViewStyles.FullWidth, paddingTop: 24, borderBottomWidth: 1 },
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 20 },
  heading: { flex: 1, flexDirection: 'row', alignItems: 'center', marginRight: 16 },
  title: { flexShrink: 1, marginRight: 8 },
  viewMore: { alignSelf: 'flex-start', marginBottom: 24 },
});
