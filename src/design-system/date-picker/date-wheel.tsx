import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { BottomSheet } from '@/platform/ui/bottom-sheet';
import { DatePicker as SystemDatePicker } from '@/platform/ui/date-picker';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';
import { startingDate } from './bounded-date';

type DateWheelProps = {
  isOpen: boolean;
  value?: Date | null;
  minimumDate?: Date;
  maximumDate?: Date;
  onCancel: () => void;
  onConfirm: (date: Date) => void;
  /** Called when the sheet has closed. Before that, the screen reader can't reach the page. */
  onHide: () => void;
  cancelBtnText?: string;
  confirmBtnText?: string;
  cancelBtnTestID?: string;
  confirmBtnTestID?: string;
  theme?: Theme;
  testID: string;
};

/** The iOS date wheel in a bottom sheet. It keeps the selected date until the field gets another value. */
export function DateWheel(props: DateWheelProps) {
  const { isOpen, value, minimumDate, maximumDate, onCancel, onConfirm, theme, testID } = props;
  const { cancelBtnText = 'Cancel', confirmBtnText = 'Done' } = props;
  const [turnedTo, setTurnedTo] = useState<Date>();
  const [lastTime, setLastTime] = useState(value?.getTime());
  if (value?.getTime() !== lastTime) {
    setLastTime(value?.getTime());
    setTurnedTo(undefined);
  }
  // The bounds may have changed since the user turned the wheel.
  const wheelDate = startingDate(turnedTo ?? value, minimumDate, maximumDate);

  const { Background } = ThemeSelector.getThemeStyle(theme).ComponentColors.Datepicker.Selector.Primary;
  const button = (text: string, id: string, onPress: () => void) => (
    <TouchableOpacity testID={id} accessibilityRole="button" onPress={onPress} style={styles.button}>
      <Text.Body theme={theme}>{text}</Text.Body>
    </TouchableOpacity>
  );
  return (
    <BottomSheet
      isVisible={isOpen}
      onHide={props.onHide}
      onBackdropPress={onCancel}
      onBackButtonPress={onCancel}
      backdropColor="#000"
      backdropOpacity={0.3}
      style={[styles.sheet, { backgroundColor: Background }]}
    >
      <View style={styles.buttons}>
        {button(cancelBtnText, props.cancelBtnTestID ?? 'iosCancelButton', onCancel)}
        {button(confirmBtnText, props.confirmBtnTestID ?? 'iosConfirmButton', () => onConfirm(wheelDate))}
      </View>
      <SystemDatePicker
        mode="date"
        display="spinner"
        locale="en-QZ"
        value={wheelDate}
        minimumDate={minimumDate}
        maximumDate={maximumDate}
        testID={testID}
        onChange={(_event, date) => date && setTurnedTo(date)}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { margin: 0 },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: '#CFCFCF',
  },
  button: { paddingHorizontal: 20, paddingVertical: 14 },
});
