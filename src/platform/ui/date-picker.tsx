import DateTimePicker, { type DateTimePickerEvent } from '@react-native-community/datetimepicker';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { DatePickerProps } from './date-picker-types';

/** The system's date picker. A dialog stays open until it is unmounted, so do that on the first `onChange`. */
export function DatePicker({ onChange, ...props }: DatePickerProps) {
  const latest = useRef(onChange);
  latest.current = onChange;
  // This function must not change: Android's open dialog would go back to `value` and lose the user's selection.
  const [report] = useState(() => ({ type }: DateTimePickerEvent, date?: Date) => {
    latest.current({ type: type === 'dismissed' ? 'dismissed' : 'set' }, date);
  });
  // On iOS, the picker has a fixed width.
  return <DateTimePicker {...props} mode="date" onChange={report} style={styles.centred} />;
}

const styles = StyleSheet.create({ centred: { alignSelf: 'center' } });
