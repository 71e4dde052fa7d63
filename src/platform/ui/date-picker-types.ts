interface DatePickerEvent {
  type: 'set' | 'dismissed';
}

export interface DatePickerProps {
  value: Date;
  /** The first day that can be selected. `maximumDate` is the last one. */
  minimumDate?: Date;
  maximumDate?: Date;
  mode?: 'date';
  /** "spinner" and "inline" are part of the page and report every change. "default" is the system's dialog. */
  display?: 'default' | 'spinner' | 'inline';
  locale?: string;
  testID?: string;
  accessibilityLabel?: string;
  textColor?: string;
  accentColor?: string;
  positiveButton?: { label: string };
  negativeButton?: { label: string };
  onChange: (event: DatePickerEvent, date?: Date) => void;
}
