import DateTimePicker, { type DateTimePickerEvent } from '@react-native-community/datetimepicker';
import { useRef, useState } from 'react';
import type { DatePickerProps } from './date-picker-types';

/** The system's date picker. A dialog is open for as long as this is drawn, so take it away on the first answer. */
export function DatePicker({ onChange, ...props }: DatePickerProps) {
  const latest = useRef(onChange);
  latest.current = onChange;
  // Given another function, Android's open dialog would go back to `value`, whatever the user has turned it to.
  const [report] = useState(() => ({ type }: DateTimePickerEvent, date?: Date) => {
    latest.current({ type: type === 'dismissed' ? 'dismissed' : 'set' }, date);
  });
  return <DateTimePicker {...props} mode="date" onChange={report} />;
}
