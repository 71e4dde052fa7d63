import FontAwesome from '@expo/vector-icons/FontAwesome';
import { type ReactElement, type Ref, useRef, useState } from 'react';
import {
  type Text as PlatformText,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Logger } from '@/base/logger';
import { isScreenReaderEnabled, setAccessibilityFocus } from '@/platform/accessibility';
import { os } from '@/platform/device';
import { DatePicker as SystemDatePicker } from '@/platform/ui/date-picker';
import { touchArea } from '@/platform/ui/touch-area';
import { useIsPageInFront } from '@/platform/ui/use-is-page-in-front';
import { ErrorLabel } from '../form-labels/error-label';
import { FieldState, fieldState, fieldStyle } from '../form-labels/field-state';
import { FormLabel, type LabelLink } from '../form-labels/form-label';
import type { InfoTooltipModalProps } from '../form-labels/info-tooltip-modal';
import { type Theme, ThemeSelector } from '../theme';
import { areBoundsCrossed, dayOf, startingDate } from './bounded-date';
import { DateText, textOfDate } from './date-text';
import { DateWheel } from './date-wheel';

export type DatePickerProps = {
  /** An invalid date counts as none. */
  value?: Date | null;
  /** Both bounds are inclusive. */
  minDate?: Date | null;
  maxDate?: Date | null;
  /** Called with the confirmed date, or with null after a reset. */
  updateValue: (date: Date | null) => void;
  dateFormat?: string;
  /** By default, date and placeholder are in capitals. Any value but "uppercase" leaves them as they are. */
  textCase?: string;
  placeholder?: string;
  allowReset?: boolean;
  editable?: boolean;
  label?: string;
  infoTooltipModal?: InfoTooltipModalProps;
  hyperlink?: LabelLink;
  errorMsg?: string | null;
  errorMsgRef?: Ref<PlatformText>;
  /** Screen readers read this text after the label and after the error. */
  accessibilityLabelSuffix?: string;
  accessibilityLabelClearbtn?: string;
  placeholderComponent?: (text: string) => ReactElement;
  /** Replaces the date and the reset button. */
  datePickerTextComponent?: (text: string) => ReactElement;
  dateStyle?: StyleProp<TextStyle>;
  placeHolderStyle?: StyleProp<TextStyle>;
  datePickerViewStyle?: StyleProp<ViewStyle>;
  datePickerUnderlineStyle?: StyleProp<ViewStyle>;
  datePickerIconStyle?: StyleProp<TextStyle>;
  theme?: Theme;
  testID?: string;
  cancelBtnText?: string;
  confirmBtnText?: string;
  cancelBtnTestID?: string;
  confirmBtnTestID?: string;
};

/** After this time, the system has moved the focus away from the picker's closed window. */
const FOCUS_DELAY = 100;

/** A field that opens the system's date picker. The caller stores the date. */
export function DatePicker(props: DatePickerProps) {
  const { minDate, maxDate, updateValue, editable = true, label, errorMsg, theme } = props;
  const { accessibilityLabelSuffix: suffix, placeholder = 'Select date', testID = 'datePicker' } = props;
  const value = Number.isNaN(props.value?.getTime()) ? null : props.value;
  const [isOpen, setOpen] = useState(false);
  const isInFront = useIsPageInFront();
  const row = useRef<View>(null);

  const open = () => {
    if (areBoundsCrossed(minDate, maxDate)) Logger.error('Min Date should be before max date');
    else setOpen(true);
  };
  const closeDatePicker = () => setOpen(false);
  const handleDateChange = (date: Date) => {
    closeDatePicker();
    updateValue(date);
  };
  const setDateFieldAccessibilityFocus = async () => {
    // The wheel also closes when another page opens. The focus belongs to that page.
    if (!isInFront) return;
    if (await isScreenReaderEnabled()) setTimeout(() => setAccessibilityFocus(row.current), FOCUS_DELAY);
  };

  const bounds = {
    minimumDate: minDate ? dayOf(minDate) : undefined,
    maximumDate: maxDate ? dayOf(maxDate) : undefined,
  };
  const { ComponentColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  const colors = ComponentColors.Datepicker.Selector;
  const state = fieldState({ editable, active: isOpen, errorMsg });
  const look = fieldStyle(colors, state);
  const spoken = (text: string) => (suffix ? `${text} ${suffix}` : undefined);
  return (
    <View style={styles.field}>
      {label ? (
        <FormLabel
          text={label}
          infoTooltipModalProps={props.infoTooltipModal}
          hyperlink={props.hyperlink}
          accessibilityLabel={spoken(label)}
          theme={theme}
        />
      ) : null}
      {os === 'ios' ? (
        <DateWheel
          {...bounds}
          isOpen={isOpen}
          value={value}
          onCancel={closeDatePicker}
          onConfirm={handleDateChange}
          onHide={() => void setDateFieldAccessibilityFocus()}
          cancelBtnText={props.cancelBtnText}
          confirmBtnText={props.confirmBtnText}
          cancelBtnTestID={props.cancelBtnTestID}
          confirmBtnTestID={props.confirmBtnTestID}
          theme={theme}
          testID={testID}
        />
      ) : (
        isOpen &&
        isInFront && (
          <SystemDatePicker
            {...bounds}
            mode="date"
            value={dayOf(startingDate(value, minDate, maxDate))}
            accessibilityLabel={label || placeholder}
            testID={testID}
            onChange={({ type }, date) => (type === 'set' && date ? handleDateChange(date) : closeDatePicker())}
          />
        )
      )}
      <View style={styles.row}>
        <TouchableOpacity
          ref={row}
          accessibilityRole="button"
          accessibilityLabel={label ? (spoken(label) ?? label) : placeholder}
          accessibilityValue={value ? { text: textOfDate(value, props) } : undefined}
          aria-expanded={isOpen}
          {...touchArea(2)}
          disabled={!editable}
          onPress={open}
          style={[styles.button, look.row, props.datePickerViewStyle]}
        >
          <FontAwesome
            name="calendar-o"
            style={[
              IconStyles.ButtonIcons,
              { color: (state === FieldState.ACTIVE ? colors.Active : colors.Primary).Icon },
              props.datePickerIconStyle,
            ]}
          />
        </TouchableOpacity>
        <DateText {...props} value={value} placeholder={placeholder} />
      </View>
      <View testID="rnDatepicker-line" style={[look.underline, props.datePickerUnderlineStyle]} />
      {errorMsg ? (
        <ErrorLabel
          message={errorMsg}
          label={label && (spoken(label) ?? label)}
          ref={props.errorMsgRef}
          accessibilityLabel={spoken(errorMsg)}
          theme={theme}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: 32 },
  row: { height: 40 },
  // Lies behind the date and fills the row, so that the whole row shows the state and reacts to a press.
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', paddingHorizontal: 8 },
});
