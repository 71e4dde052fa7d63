import type { ReactNode } from 'react';
import { StyleSheet, TouchableHighlight, View } from 'react-native';
import { debounce } from '@/base/debounce';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme, ThemeSelector } from '@/design-system';

/** Shared by all cards: after a tap on one of them, none opens for a second. */
const pressOnce = debounce((open: () => void) => open(), 1000, { leading: true, trailing: false });

interface FrameProps {
  unread: boolean;
  onPress: () => void;
  testID: string;
  theme?: Theme;
  children: ReactNode;
}

/** The frame that the cards of both inbox generations share. Unread items have a dot. */
export function CardFrame({ unread, onPress, testID, theme, children }: FrameProps) {
  const { ViewColors, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  const { Background, Border } = ViewColors.Page.Primary;
  return (
    <TouchableHighlight
      accessibilityRole="button"
      {...testPropsWithTestIdByOS(testID)}
      underlayColor={ViewColors.Section.Tertiary.Background}
      onPress={() => pressOnce(onPress)}
      style={{ backgroundColor: Background }}
    >
      <View style={[styles.card, { borderColor: Border }]}>
        <View style={styles.unreadColumn}>
          {unread && (
            <View
              // Becomes part of the card's name for screen readers.
              accessibilityLabel="unread"
              {...testPropsWithTestIdByOS(`${testID}-unread-indicator`)}
              style={[styles.dot, { backgroundColor: ComponentColors.Badge.Background }]}
            />
          )}
        </View>
        <View style={styles.content}>{children}</View>
      </View>
    </TouchableHighlight>
  );
}

interface HeadProps {
  title: string;
  timestamp: string | null;
  targetName?: string;
  /** Title and date are semi-bold by default. */
  titleWeight?: 'bold';
  dateWeight?: 'regular';
  testID: string;
  theme?: Theme;
}

export function CardHead({ title, timestamp, targetName, titleWeight, dateWeight, testID, theme }: HeadProps) {
  const secondary = { color: ThemeSelector.getThemeStyle(theme).TextColors.Secondary };
  return (
    <>
      <View style={styles.line}>
        <Text.H4
          {...testPropsWithTestIdByOS(`${testID}-title`)}
          theme={theme}
          weight={titleWeight}
          style={styles.title}
        >
          {title}
        </Text.H4>
        <Text.H5
          {...testPropsWithTestIdByOS(`${testID}-timestamp`)}
          theme={theme}
          weight={dateWeight}
          style={[styles.date, secondary]}
        >
          {timestamp}
        </Text.H5>
      </View>
      {targetName ? (
        <Text.H5 {...testPropsWithTestIdByOS(`${testID}-target-name`)} theme={theme} style={[styles.target, secondary]}>
          {targetName}
        </Text.H5>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', paddingLeft: 4, paddingRight: 20, paddingVertical: 16, borderBottomWidth: 1 },
  unreadColumn: { width: 16, paddingTop: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  content: { flex: 1 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { width: '80%', flexShrink: 1 },
  date: { marginLeft: 8, marginTop: 2 },
  target: { marginTop: 4 },
});
