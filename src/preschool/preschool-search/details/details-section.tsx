import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { InfoTooltipIcon, Text, type Theme, ThemeSelector } from '@/design-system';

interface DetailsSectionProps {
  theme?: Theme;
  title: string;
  /** Shown at the end of the title's line. */
  link?: ReactNode;
  /** If set, the title becomes a button with an information icon, which calls this. */
  explain?: () => void;
  children?: ReactNode;
  testID?: string;
  titleTestID?: string;
}

/** A section with a title, on the page of a centre. */
export function DetailsSection(props: DetailsSectionProps) {
  const { theme, title, link, explain, children, testID, titleTestID = testID && `${testID}-title` } = props;
  const { ViewColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  const heading = (
    <Text.H4 theme={theme} accessibilityRole="header" testID={titleTestID} style={styles.title}>
      {title}
    </Text.H4>
  );
  return (
    <View testID={testID} style={[styles.section, { borderColor: ViewColors.Section.Primary.Border }]}>
      <View style={styles.titleLine}>
        {explain ? (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={`About: ${title}`}
            testID={testID && `${testID}-touchable`}
            onPress={explain}
            style={styles.explained}
          >
            {heading}
            <View testID="availability_tooltip">
              <InfoTooltipIcon theme={theme} style={{ fontSize: TextStyles.h4.fontSize }} />
            </View>
          </TouchableOpacity>
        ) : (
          heading
        )}
        {link}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 24, borderBottomWidth: 1 },
  titleLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 16 },
  explained: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, marginRight: 6 },
});
