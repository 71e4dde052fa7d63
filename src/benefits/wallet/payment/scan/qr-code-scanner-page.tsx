import { Image, StyleSheet, View } from 'react-native';
import nets from '@/assets/benefits/nets.png';
import payNow from '@/assets/benefits/paynow.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { navigateBack } from '@/base/root-routes';
import type { RouteScreenProps } from '@/base/route-params';
import { ThemeSelector } from '@/design-system';
import { useNotFoundInstead } from '@/navigation/helpers/use-page-instead';
import { walletGroupOf } from '../../../wallets';
import { QrCodeScanner } from './qr-code-scanner';
import { QrScannerAlertModal } from './qr-scanner-alert-modal';
import { useEarlierPayment } from './use-earlier-payment';
import { useQrScan } from './use-qr-scan';

/** The first page of a payment from a wallet: the user scans the payee's QR code. */
export function QrCodeScannerPage({ navigation, route }: RouteScreenProps<'pursavoQrCodeScannerPage'>) {
  const { benefitId = '' } = route.params ?? {};
  const theme = useAppSelector(getTheme);
  const group = walletGroupOf(benefitId);
  const { handleQrcode, alertType, dismissAlert } = useQrScan(navigation, benefitId, group?.page);
  const mayScan = useEarlierPayment(navigation, benefitId, group?.page);
  useNotFoundInstead(navigation, !group);
  if (!group || !mayScan) return null;
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={styles.page}>
      <QrCodeScanner theme={theme} handleQrcode={handleQrcode} showGallery={group.takesPictures} />
      <QrScannerAlertModal
        theme={theme}
        type={alertType}
        onDismissModal={() => {
          dismissAlert();
          navigateBack();
        }}
      />
      <View style={[styles.logos, { backgroundColor: Background }]}>
        <Image source={nets} accessibilityLabel="NETS" style={styles.logo} />
        {group.takesPayNow && <Image source={payNow} accessibilityLabel="PayNow" style={styles.logo} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  logos: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: 24, paddingVertical: 16 },
  logo: { width: 84, height: 36 },
});
