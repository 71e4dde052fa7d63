import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { navigateToRoute } from '@/base/root-routes';
import type { RouteScreenProps } from '@/base/route-params';
import { PaymentSystem, usePaymentMaintenance } from '@/benefits/wallet/payment-maintenance';
import { BlockButton, BlockSelector, BlockSelectorDisabledType, Text } from '@/design-system';
import { MastheadScrollview } from '@/navigation/helpers/page-masthead';
import { BenefitId } from '../../benefit-id';

/** Lets the user transfer a cash payout to their own bank account, or pay with it. */
export function PursavoRvzbSelectTransactionPage({ route }: RouteScreenProps<'pursavoRvzbSelectTransactionPage'>) {
  const { benefitId = BenefitId.LQI } = route.params ?? {};
  const theme = useAppSelector(getTheme);
  const { isUnderMaintenance } = usePaymentMaintenance(PaymentSystem.PAYNOW);
  const [chosen, setChosen] = useState<'transfer' | 'scan'>();
  // PayNow may go down after the user has chosen the transfer.
  const selected = chosen === 'transfer' && isUnderMaintenance ? undefined : chosen;

  const goOn = () => {
    if (selected === 'transfer') {
      navigateToRoute('pursavoTransferConfirmationPage', { benefitId, onCancelPage: 'pursavoRvzbBenefits' });
    } else {
      navigateToRoute('pursavoQrCodeScannerPage', { benefitId });
    }
  };
  return (
    <MastheadScrollview theme={theme} title="Choose a transaction">
      <Text.H1 theme={theme} accessibilityRole="header">
        Choose a transaction
      </Text.H1>
      <Text.Body theme={theme} style={styles.text}>
        You may use your available balance to make a payment or transfer to your PayNow-KTWX-linked bank account.
      </Text.Body>
      <View style={styles.choices}>
        <BlockSelector
          theme={theme}
          title="Transfer via PayNow-KTWX"
          selected={selected === 'transfer'}
          disabled={isUnderMaintenance ? BlockSelectorDisabledType.notClickable : undefined}
          onPress={() => setChosen('transfer')}
        />
        <BlockSelector
          theme={theme}
          title="Scan QR code to pay"
          selected={selected === 'scan'}
          onPress={() => setChosen('scan')}
        />
      </View>
      <BlockButton theme={theme} title="Next" disabled={!selected} onPress={goOn} />
    </MastheadScrollview>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: 8, marginBottom: 24 },
  choices: { gap: 16, marginBottom: 32 },
});
