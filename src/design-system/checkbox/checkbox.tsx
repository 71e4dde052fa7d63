import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { touchArea } from '@/platform/ui/touch-area';
import { Icons } from '../icons';
import { pressBySpace } from '../press-by-key';
import { type Theme, ThemeSelector } from '../theme';

export type CheckboxProps<Id> = {
  /** Handed back with every report. */
  identifier: Id;
  selected?: boolean;
  /** Told the state that a tap asks for; the box changes once it is given back as `selected`. */
  onSelect: (identifier: Id, selected: boolean) => void;
  /** Asked with the current state before each report; false cancels the tap. */
  shouldSelect?: (selected: boolean) => boolean;
  colorScheme?: 'neutral';
  error?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  accessible?: boolean;
  theme?: Theme;
};

export function Checkbox<Id>({
  identifier,
  selected = false,
  onSelect,
  shouldSelect,
  colorScheme,
  error = false,
  accessible = true,
  theme,
  ...touchableProps
}: CheckboxProps<Id>) {
  const { Checkbox: colors } = ThemeSelector.getThemeStyle(theme).ComponentColors;
  const base = colorScheme === 'neutral' ? colors.Primary : colors.Secondary;
  const { Border, Background } = selected ? colors.Active : base;

  const press = () => {
    if (shouldSelect?.(selected) ?? true) onSelect(identifier, !selected);
  };
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      aria-checked={selected}
      accessible={accessible}
      {...touchArea(6)}
      {...touchableProps}
      {...pressBySpace(press)}
      onPress={press}
      style={[
        styles.box,
        { borderColor: Border, backgroundColor: Background },
        error && { borderColor: colors.Error.Border, backgroundColor: colors.Secondary.Background },
      ]}
    >
      {selected && (
        <Image
          source={Icons.Form.Check}
          // The white mark would not show on the clear ground of an error.
          style={[styles.mark, error && { tintColor: colors.Error.Border }]}
          resizeMode="contain"
        />
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 32,
    height: 32,
    maxWidth: 32,
    maxHeight: 32,
    borderWidth: 1,
    borderRadius: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: { width: 21, height: 16, marginLeft: 1 },
});
