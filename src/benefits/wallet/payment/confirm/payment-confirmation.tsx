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
  /** Going back asks for a confirmation first, and then calls `onCancelCallback`. */
  askForConfirmationOnBack: boolean;
  onCancelCallback: () => unknown;
  alertMessage?: string;
  /** Resolves when the user may leave the page again, and never rejects. `reset` lets the user confirm again. */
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

/** Shows the payee, and a slider that sends the money. Before that, the phone's owner has to authenticate. */
export function PaymentConfirmation(props: PaymentConfirmationProps) {
  const { navigation, theme, payeeInfo, transferOrPayment, askForConfirmationOnBack, alertMessage } = props;
  const hasNoAnimations = useSetBlackListedAnimatedPhone();
  const swipeableRef = useRef<ConfirmControl>(null);
  const [isAsked, setAsked] = useState(false);
  // Blocks the way back. The loading overlay alone doesn't: it closes for a login, and reopens shortly after the page
  // is back.
  const [isBusy, setBusy] = useState(false);
  const isSending = useRef(false);

  const ask = askForConfirmationOnBack ? () => setAsked(true) : undefined;
  useWayBack(navigation, isBusy ? stay : ask, true);

  const reset = () => swipeableRef.current?.reset();

  async function onBiometricSuccess() {
    if (isSending.current) return;
    // The user has left the page during the authentication.
    if (!navigation.isFocused()) {
      reset();
      return;
    }
    isSending.current = true;
    setBusy(true);
    // Closes the cancel dialog: its "Yes" would leave the page while the payment is sent.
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
      // Not awaited: a failed payment would otherwise count as a failed authentication.
      successCallback: () => void onBiometricSuccess(),
      errorPageOnBackCallback: navigateBack,
    });
    // Also needed if another page's prompt was open: `authenticate` then ends without a callback.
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
            <SwipeableCard ref={swipeableRef} theme={theme} {...sliderLook} onVerify={confirm} />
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
  // On Android, a drag that begins within 30 points of the screen's edge goes back. The padding keeps the knob away.
  confirm: { alignSelf: 'center', width: '100%', maxWidth: 344, paddingHorizontal: 12, marginTop: 40 },
  caption: { textAlign: 'center', marginBottom: 16 },
});
