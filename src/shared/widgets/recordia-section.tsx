import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { memo, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { throttle } from '@/base/debounce';
import { type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { LabeledText } from './labeled-text';

interface RecordiaSectionProps {
  name?: string | null;
  /** The identity number. */
  jwdxqb?: string | null;
  /** Both labels are English by default. */
  nameLabel?: string;
  jwdxqbLabel?: string;
  theme?: Theme;
  onPress?: () => void;
  showCaret?: boolean;
  testID?: string;
}

const PRESS_INTERVAL_MS = 2000;

/** A row with a person's name and identity number. A press usually opens the rest of the person data. */
export const RecordiaSection = memo(function RecordiaSection(props: RecordiaSectionProps) {
  const { name, jwdxqb, nameLabel, jwdxqbLabel, theme, onPress, showCaret = false, testID } = props;
  const { ViewColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  const { Background, Border } = ViewColors.Section.Secondary;

  const action = useRef(onPress);
  useLayoutEffect(() => {
    action.current = onPress;
  });
  const [press] = useState(() => throttle(() => action.current?.(), PRESS_INTERVAL_MS, { trailing: false }));

  return (
    <Pressable
      testID={testID}
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      onPress={() => press()}
      style={[styles.row, { backgroundColor: Background, borderColor: Border }]}
    >
      <LabeledText
        label={nameLabel || 'Name (as in KTWX/Passport)'}
        text={name}
        theme={theme}
        viewStyle={styles.name}
      />
      <LabeledText label={jwdxqbLabel || 'KTWX/XQB'} text={jwdxqb} theme={theme} viewStyle={styles.number} />
      {showCaret && (
        <View aria-hidden style={styles.caret}>
          <MaterialIcons name="keyboard-arrow-right" style={IconStyles.AppIcons.Primary} />
        </View>
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: {
    ...ViewStyles.FullWidth,
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingVertical: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  name: { width: '65%', paddingRight: 8 },
  number: { flex: 1 },
  caret: { alignSelf: 'center' },
});
