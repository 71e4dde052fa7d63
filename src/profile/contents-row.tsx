import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { contructItemIdByTitle } from '@/analytics/item-id';
import { StatusPill, type StatusType, Text, type Theme, ThemeSelector } from '@/design-system';
import { ShowOrHideButton } from './show-or-hide-button';

export interface ToggleShowStatus {
  isShow: boolean;
  /** Toggles `isShow`. */
  onPress: () => unknown;
}

/** A column: a label with a value below it. */
export interface ContentsColumn {
  subject?: string;
  /** The English label, for the analytics. */
  subjectEN?: string;
  value?: string | null;
  /** Shown instead of the value until the user reveals it. Requires `toggleShowStatus`. */
  maskedValue?: string | null;
  toggleShowStatus?: ToggleShowStatus;
  /** Shown after the label. */
  customItem?: ReactNode;
  isValueBold?: boolean;
  textValueStyles?: StyleProp<TextStyle>;
  /** A small line below the value. */
  subValue?: string;
  statusPillText?: string;
  statusPillType?: StatusType;
}

interface ContentsRowProps {
  theme?: Theme;
  /** The columns from left to right. They all have the same width. */
  contents: readonly ContentsColumn[];
  styles?: StyleProp<ViewStyle>;
  testID?: string;
}

const analyticsName = (subjectEN?: string) =>
  subjectEN ? `${contructItemIdByTitle(subjectEN)}_PROFILE_SUMMARY` : 'UNKNOWN';

function Value({ theme, column }: { theme?: Theme; column: ContentsColumn }) {
  const { value, maskedValue, toggleShowStatus, subjectEN, isValueBold = false, textValueStyles } = column;
  const isRevealed = toggleShowStatus?.isShow ?? false;
  return (
    <View style={styles.line}>
      <Text.H4 theme={theme} weight={isValueBold ? undefined : 'regular'} style={[styles.value, textValueStyles]}>
        {maskedValue && !isRevealed ? maskedValue : value}
      </Text.H4>
      {!!maskedValue && (
        <ShowOrHideButton
          theme={theme}
          isShow={isRevealed}
          onClick={() => toggleShowStatus?.onPress()}
          calledIn={analyticsName(subjectEN)}
        />
      )}
    </View>
  );
}

/** Labelled values side by side. All labels form one row, and all values the next, so that the values are aligned. */
export default function ContentsRow({ theme, contents, styles: style, testID = 'contents-row' }: ContentsRowProps) {
  const { TextStyles, TextColors } = ThemeSelector.getThemeStyle(theme);
  const line = (cell: (column: ContentsColumn) => ReactNode, lineStyle?: ViewStyle) => (
    <View style={[styles.line, lineStyle]}>
      {contents.map((column, index) => (
        <View key={index} style={styles.cell}>
          {cell(column)}
        </View>
      ))}
    </View>
  );
  return (
    <View style={style} testID={testID}>
      {line(
        ({ subject, customItem }) =>
          !!subject && (
            <View style={styles.line}>
              <Text.H5 theme={theme} style={[TextStyles.formLabel, styles.label, { color: TextColors.Secondary }]}>
                {subject}
              </Text.H5>
              {customItem}
            </View>
          ),
        styles.labels,
      )}
      {line((column) => !!column.value && <Value theme={theme} column={column} />, styles.values)}
      {line(({ subValue }) => !!subValue && <Text.XSmall theme={theme}>{subValue}</Text.XSmall>)}
      {line(
        ({ statusPillText, statusPillType }) =>
          !!statusPillText && (
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator
              alwaysBounceHorizontal={false}
              style={styles.pills}
              contentContainerStyle={styles.line}
            >
              <StatusPill theme={theme} label={statusPillText} statusType={statusPillType} />
            </ScrollView>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1 },
  // Aligns the labels at the bottom. A short label stays next to its value, even beside one that takes several lines.
  labels: { alignItems: 'flex-end' },
  values: { alignItems: 'flex-start' },
  label: { flexShrink: 1 },
  value: { flex: 1 },
  pills: { height: 28 },
});
