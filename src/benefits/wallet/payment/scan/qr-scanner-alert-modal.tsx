import { StyleSheet, View } from 'react-native';
import { Button, Text, type Theme } from '@/design-system';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import type { AlertType } from './scan-outcome';

const texts: Record<AlertType, { title: string; message: string }> = {
  INSUFFICIENT_BALANCE: {
    title: 'Insufficient balance',
    message: 'You do not have sufficient funds to proceed with this transaction.',
  },
  PAYNOW_MAINTENANCE: {
    title: 'PayNow QR is down\nfor maintenance',
    message: 'Try again later or scan\na NETS QR code instead.',
  },
  NETS_MAINTENANCE: {
    title: 'NETS QR is down\nfor maintenance',
    message: 'Try again later or scan\na PayNow QR code instead.',
  },
};

interface QrScannerAlertModalProps {
  theme: Theme;
  type: AlertType | 'NONE';
  onDismissModal: () => void;
}

/** Tells why the wallet can't pay with the scanned QR code right now. */
export function QrScannerAlertModal({ theme, type, onDismissModal }: QrScannerAlertModalProps) {
  const { title, message } = type === 'NONE' ? { title: '', message: '' } : texts[type];
  return (
    <LoadingAwareCustomAlertModal theme={theme} isVisible={type !== 'NONE'}>
      <View testID="modal-wrapper" style={styles.content}>
        <Text.H4 testID="modal-title" theme={theme} accessibilityRole="header" style={styles.centred}>
          {title}
        </Text.H4>
        <Text.Body testID="modal-message" theme={theme} style={styles.centred}>
          {message}
        </Text.Body>
        <Button testID="ok-btn" theme={theme} title="OK" onPress={onDismissModal} />
      </View>
    </LoadingAwareCustomAlertModal>
  );
}

const styles = StyleSheet.create({ content: { gap: 16 }, centred: { textAlign: 'center' } });
