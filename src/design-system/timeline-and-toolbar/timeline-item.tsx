import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';

type TimelineItemProps = {
  title?: string;
  /** The first step has a filled dot. */
  isFirst?: boolean;
  children?: ReactNode;
  testID?: string;
  accessibilityLabel?: string;
  accessible?: boolean;
  theme?: Theme;
};

/** A step of a vertical timeline. A line leads to the next step. */
export function TimelineItem(props: TimelineItemProps) {
  const { title, isFirst = false, children, testID, accessibilityLabel, accessible, theme } = props;
  const { ComponentColors, ViewColors } = ThemeSelector.getThemeStyle(theme);
  const { Border: color } = ComponentColors.ProgressBar.Active;
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      testID={testID ? `${testID}TimelineItem` : 'timelineItem'}
      accessible={accessible}
      style={[styles.item, !isFirst && styles.later]}
    >
      <View style={styles.pointerColumn}>
        <View
          style={[
            styles.pointer,
            isFirst
              ? { backgroundColor: color }
              : [styles.ring, { borderColor: color, backgroundColor: ViewColors.Page.Primary.Background }],
          ]}
        />
        <View style={[styles.line, { backgroundColor: color }]} />
      </View>
      <View style={styles.content}>
        {title ? (
          <Text.Body theme={theme} weight="bold">
            {title}
          </Text.Body>
        ) : null}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row' },
  later: { marginTop: 4 },
  pointerColumn: { alignItems: 'center', marginRight: 12 },
  pointer: { width: 16, height: 16, borderRadius: 8, marginTop: 2, marginBottom: 4 },
  ring: { borderWidth: 2 },
  line: { width: 2, flexGrow: 1 },
  content: { flex: 1, paddingBottom: 40 },
});
