/*
 * Asks one yes-or-no question and keeps no state of its own. The parent shows it through
 * `isVisible` and learns the answer from one of two callbacks, so it has to hide the modal itself
 * after either of them.
 */
import { StyleSheet, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Button, Text, type Theme } from '@/design-system';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import type { TransferOrPayment } from './transfer-or-payment';

interface CancelPaymentModalProps {
  theme?: Theme;
  isVisible: boolean;
  /**
   * Runs for "No" and is also handed to the modal as its `backHandler`, so it must leave the
   * transaction untouched.
   */
  onDismissModal: () => unknown;
  onCancel: () => unknown;
  /**
   * Goes into the heading unchanged, right after "Cancel ", so its values have to read as English
   * words there.
   */
  transferOrPayment: TransferOrPayment;
}

/** Asks the user to confirm that they want to cancel a payment or transfer. */
export function CancelPaymentModal(props: CancelPaymentModalProps) {
  // Both callbacks are wrapped in arrow functions below, which keeps the press event from reaching
  // them as an argument.
  const { theme, isVisible, onDismissModal, onCancel, transferOrPayment } = props;
  return (
    <LoadingAwareCustomAlertModal theme={theme} isVisible={isVisible} backHandler={onDismissModal}>
      <View {...testPropsWithTestIdByOS('cancelPaymentModal')}>
        <Text.H4 theme={theme} accessibilityRole="header" style={styles.text}>
          {`Cancel ${transferOrPayment}`}
        </Text.H4>
        <Text.Body theme={theme} style={styles.text}>
          Are you sure you want to cancel this transaction?
        </Text.Body>
        <View style={styles.buttons}>
          <Button
            theme={theme}
            design="light"
            title="No"
            onPress={() => onDismissModal()}
            testID="NoBtn"
            style={styles.button}
          />
          <Button theme={theme} title="Yes" onPress={() => onCancel()} testID="yesBtn" style={styles.button} />
        </View>
      </View>
    </LoadingAwareCustomAlertModal>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center', marginBottom: 16 },
  buttons: { flexDirection: 'row', gap: 16 },
  button: { flex: 1 },
});
