import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { touchArea } from '@/platform/ui/touch-area';
import { Icons } from '../icons';
import { pressBySpace } from '../press-by-key';
import { type Theme, ThemeSelector } from '../theme';

export type CheckboxProps<Id> = {
  /** Passed to `onSelect`. */
  identifier: Id;
  selected?: boolean;
  /** Called with the new state. The checkbox changes only when the caller updates `selected`. */
  onSelect: (identifier: Id, selected: boolean) => void;
  /** Called with the current state before `onSelect`. If it returns false, the tap is ignored. */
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
          // The white tick would be invisible on the transparent background of an error.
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
