import { useState } from 'react';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { BlockButton, Scrollview, Text } from '@/design-system';
import { useNotFoundInstead } from '@/navigation/helpers/use-page-instead';
import { benefitsSelectors } from '../../../benefits-selectors';
import { isTransferableBenefit } from '../../../wallets';
import { getTransferableBenefitDetails } from '../../wallet-texts';
import { AmountField } from '../amount-field';
import { getErrorForCurrencyAmount } from '../currency-amount';
import { LabeledAmount } from './labeled-amount';

/** Asks how many credits the user wants to transfer to another person. */
export function CreditTransferAmountPage({ navigation, route }: RouteScreenProps<'pursavoCreditTransferAmountPage'>) {
  const { benefitId = '' } = route.params ?? {};
  const theme = useAppSelector(getTheme);
  const balance = useAppSelector((state) => benefitsSelectors.getPursavoViewModal(state, benefitId)?.balance);
  const [amount, setAmount] = useState<number | null>(null);
  const error = getErrorForCurrencyAmount(amount, { min: 0.01, max: balance });
  const isTransferable = isTransferableBenefit(benefitId);
  useNotFoundInstead(navigation, !isTransferable);
  if (!isTransferable) return null;
  return (
    <Scrollview theme={theme} keyboardShouldPersistTaps="always">
      <Text.H1 theme={theme} accessibilityRole="header">
        {`Transfer my ${getTransferableBenefitDetails(benefitId)?.title ?? 'credits'}`}
      </Text.H1>
      <Text.Body theme={theme} style={{ marginTop: 8 }}>
        You can transfer some or all your credits to a family member or friend.
      </Text.Body>
      <LabeledAmount theme={theme} label="Amount available for transfer" amount={balance} />
      <Text.Body theme={theme} weight="semi-bold">
        Amount to transfer
      </Text.Body>
      <AmountField theme={theme} label="Amount to transfer" errorMsg={error} onChange={setAmount} />
      <BlockButton
        theme={theme}
        title="Next"
        disabled={!amount || !balance || error !== null}
        onPress={() => {
          if (amount) navigation.navigate('pursavoCreditTransferPage', { benefitId, transferAmount: amount });
        }}
      />
    </Scrollview>
  );
}
