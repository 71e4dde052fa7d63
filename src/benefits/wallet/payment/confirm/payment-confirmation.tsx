import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { biometricAuth } from '@/auth/biometric-auth';
import { navigateBack } from '@/base/root-routes';
import type { ScreenNavigation } from '@/base/route-params';
import { Scrollview, Text, type Theme } from '@/design-system';
import { useSetBlackListedAnimatedPhone } from '@/navigation/helpers/animation-blacklist';
import { CancelPaymentModal } from '../../cancel-payment-modal';
import { WalletAlert } from '../../pages/wallet-layout';
import type { TransferOrPayment } from '../../transfer-or-payment';
import { useWayBack } from '../back-control';
import { CTAStaticButton } from './cta-static-button';
import { type ConfirmControl, SwipeableCard } from './swipeable-card';

interface PaymentConfirmationProps {
  navigation: ScreenNavigation;
  theme: Theme;
  payeeInfo: ReactNode;
  transferOrPayment: TransferOrPayment;
  /** Asks before the page is left, which then ends in `onCancelCallback`. */
  askForConfirmationOnBack: boolean;
  onCancelCallback: () => unknown;
  alertMessage?: string;
  /** Ends when the user may go on, and never fails. `reset` lets them confirm again. */
  submitPayment: (reset: () => void) => Promise<void>;
}

const sliderLook = {
  height: 48,
  panWidth: 135,
  paddingHorizontal: 0,
  borderRadius: 4,
  arrowNumber: 12,
  animatedIcon: false,
  resetSwipe: false,
};

const stay = () => {};

/** Whom the money goes to, and the control that sends it once the owner of the phone has proved presence. */
export function PaymentConfirmation(props: PaymentConfirmationProps) {
  const { navigation, theme, payeeInfo, transferOrPayment, askForConfirmationOnBack, alertMessage } = props;
  const hasNoAnimations = useSetBlackListedAnimatedPhone();
  const control = useRef<ConfirmControl>(null);
  const [isAsked, setAsked] = useState(false);
  // The loading overlay makes way for a login, and is back only a moment after the page.
  const [isBusy, setBusy] = useState(false);
  const isSending = useRef(false);

  const ask = askForConfirmationOnBack ? () => setAsked(true) : undefined;
  useWayBack(navigation, isBusy ? stay : ask, true);

  const reset = () => control.current?.reset();

  async function submit() {
    if (isSending.current) return;
    // The page was left while the phone asked for its owner.
    if (!navigation.isFocused()) {
      reset();
      return;
    }
    isSending.current = true;
    setBusy(true);
    // Its "Yes" would leave the page while the money goes.
    setAsked(false);
    try {
      await props.submitPayment(reset);
    } finally {
      isSending.current = false;
      setBusy(false);
    }
  }

  async function confirm() {
    if (isSending.current) return;
    await biometricAuth.authenticate({
      // Not waited for: a failure of the payment is none of the prompt's.
      successCallback: () => void submit(),
      errorPageOnBackCallback: navigateBack,
    });
    // Also when another page's prompt was open, which ends this one without a word.
    if (!isSending.current) reset();
  }

  return (
    <Scrollview testID="scrollview" theme={theme} bounces={false} keyboardShouldPersistTaps="always">
      {payeeInfo}
      {!!alertMessage && (
        <WalletAlert theme={theme} testID="payment-alert-box">
          {alertMessage}
        </WalletAlert>
      )}
      <View style={styles.confirm}>
        {hasNoAnimations ? (
          <CTAStaticButton theme={theme} transferOrPayment={transferOrPayment} onClickHandler={confirm} />
        ) : (
          <>
            <Text.Body theme={theme} weight="semi-bold" style={styles.caption}>
              {`Slide to confirm ${transferOrPayment}`}
            </Text.Body>
            <SwipeableCard ref={control} theme={theme} {...sliderLook} onVerify={confirm} />
          </>
        )}
      </View>
      <CancelPaymentModal
        theme={theme}
        transferOrPayment={transferOrPayment}
        isVisible={isAsked}
        onDismissModal={() => setAsked(false)}
        onCancel={() => {
          setAsked(false);
          props.onCancelCallback();
        }}
      />
    </Scrollview>
  );
}

const styles = StyleSheet.create({
  confirm: { alignSelf: 'center', width: '100%', maxWidth: 320, marginTop: 40 },
  caption: { textAlign: 'center', marginBottom: 16 },
});
