interface DatePickerEvent {
  type: 'set' | 'dismissed';
}

export interface DatePickerProps {
  value: Date;
  /** Both bounds may be chosen. */
  minimumDate?: Date;
  maximumDate?: Date;
  mode?: 'date';
  /** "spinner" and "inline" stand in the page and report every change; "default" is the system's dialog. */
  display?: 'default' | 'spinner' | 'inline';
  locale?: string;
  testID?: string;
  accessibilityLabel?: string;
  textColor?: string;
  accentColor?: string;
  /** Texts of the dialog's buttons. */
  positiveButton?: { label: string };
  negativeButton?: { label: string };
  onChange: (event: DatePickerEvent, date?: Date) => void;
}
