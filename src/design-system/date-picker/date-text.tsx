import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { formatDate, LocalDate } from '@/base/dates/dates';
import { readWithControl } from '../accessibility/accessibility';
import { Icons } from '../icons';
import { Text } from '../text';
import { ThemeSelector } from '../theme';
import type { DatePickerProps } from './date-picker';

/** The calendar date in the device's time zone. */
const LocalDateFromDate = (date: Date) => LocalDate.of(date.getFullYear(), date.getMonth() + 1, date.getDate());

const formatToTextCase = (text: string, textCase = 'uppercase') =>
  textCase === 'uppercase' ? text.toUpperCase() : text;

/** The selected date as the field shows it. */
export const textOfDate = (date: Date, { dateFormat = 'dd MMM yyyy', textCase }: DatePickerProps) =>
  formatToTextCase(formatDate(LocalDateFromDate(date), dateFormat), textCase);

/** The left side of a date field: the date with a reset button, or the placeholder. */
export function DateText(props: DatePickerProps & { placeholder: string }) {
  const { value, textCase, placeholder, theme } = props;
  const { Placeholder } = ThemeSelector.getThemeStyle(theme).ComponentColors.Datepicker.Selector.Primary;

  const renderPlaceholder = () => {
    const text = formatToTextCase(placeholder, textCase);
    if (props.placeholderComponent) return props.placeholderComponent(text);
    return (
      <View style={styles.plain}>
        <Text.Body
          theme={theme}
          testID="placeholder"
          numberOfLines={1}
          style={[{ color: Placeholder }, props.placeHolderStyle]}
        >
          {text}
        </Text.Body>
      </View>
    );
  };
  const renderDate = (date: Date) => {
    const text = textOfDate(date, props);
    if (props.datePickerTextComponent) return props.datePickerTextComponent(text);
    return (
      <>
        <View style={styles.plain}>
          <Text.Body
            {...readWithControl}
            theme={theme}
            testID="displayValue"
            numberOfLines={1}
            style={[styles.date, props.dateStyle]}
          >
            {text}
          </Text.Body>
        </View>
        {props.allowReset && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={props.accessibilityLabelClearbtn ?? `clear ${props.label ?? ''}`.trim()}
            onPress={() => props.updateValue(null)}
            style={styles.reset}
          >
            <Image source={Icons.Button.CancelFormIcon} style={styles.resetIcon} resizeMode="contain" />
          </TouchableOpacity>
        )}
      </>
    );
  };
  return <View style={styles.text}>{value ? renderDate(value) : renderPlaceholder()}</View>;
}

const styles = StyleSheet.create({
  text: {
    position: 'absolute',
    left: 10,
    top: 0,
    bottom: 0,
    maxWidth: '80%',
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  // Lets a press through to the button behind the text.
  plain: { flexShrink: 1, pointerEvents: 'none' },
  date: { marginRight: 8 },
  reset: { width: 44, height: 40, marginLeft: -8, alignItems: 'center', justifyContent: 'center' },
  resetIcon: { width: 16, height: 16 },
});
