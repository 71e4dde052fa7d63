import DateTimePicker from '@react-native-community/datetimepicker';
import type { DatePickerProps } from './date-picker-types';

export type { DatePickerEvent, DatePickerProps } from './date-picker-types';

/** The system's date picker. A dialog is open for as long as this is drawn, so take it away on the first answer. */
export function DatePicker({ onChange, ...props }: DatePickerProps) {
  return (
    <DateTimePicker
      {...props}
      mode="date"
      onChange={({ type }, date) => onChange({ type: type === 'dismissed' ? 'dismissed' : 'set' }, date)}
    />
  );
}
