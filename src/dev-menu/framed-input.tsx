import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { Theme, ThemeSelector } from '@/design-system';

type FramedInputProps = Omit<TextInputProps, 'style'> & { accessibilityLabel: string };

/** A text field without any auto-correction, for technical input such as addresses and ids. */
export function FramedInput(props: FramedInputProps) {
  const { ComponentColors, TextStyles } = ThemeSelector.getThemeStyle(Theme.THEME_1);
  const { Border, Placeholder } = ComponentColors.TextInput.Primary;
  return (
    <TextInput
      autoCapitalize="none"
      autoCorrect={false}
      allowFontScaling={false}
      underlineColorAndroid="transparent"
      placeholderTextColor={Placeholder}
      {...props}
      style={[TextStyles.body, styles.input, { borderColor: Border }, props.multiline && styles.tall]}
    />
  );
}

const styles = StyleSheet.create({
  input: { padding: 12, borderWidth: 1, borderRadius: 4 },
  tall: { minHeight: 96, textAlignVertical: 'top' },
});
