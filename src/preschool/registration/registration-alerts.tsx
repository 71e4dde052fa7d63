import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';

interface AlertModalProps {
  isVisible: boolean;
  setHidden: () => void;
  okButtonHandler: () => void;
  title: string;
  description: string;
  testID?: string;
  animation?: 'none';
  /** Told on iOS only, once the window has gone. */
  onModalHide?: () => void;
}

/** Asks before something is given up. */
export function AlertModal({ setHidden, okButtonHandler, ...alertProps }: AlertModalProps) {
  const theme = useAppSelector(getTheme);
  return (
    <LoadingAwareCustomAlertModal
      {...alertProps}
      theme={theme}
      isButtonsInOneRow
      primaryButton={{ title: 'OK', onPress: okButtonHandler, testID: 'okButton' }}
      secondaryButton={{ title: 'Cancel', onPress: setHidden, design: 'light' }}
      closeOptions={{ allowBackgroundClose: true, handleClose: setHidden }}
      backHandler={setHidden}
    />
  );
}

/** Tells why something can't be done. Without a message it doesn't show. */
export function MessageAlert({ message, close }: { message: string | undefined; close: () => void }) {
  const theme = useAppSelector(getTheme);
  return (
    <LoadingAwareCustomAlertModal
      theme={theme}
      isVisible={message !== undefined}
      title={message}
      primaryButton={{ title: 'OK', onPress: close }}
      closeOptions={{ allowBackgroundClose: true, handleClose: close }}
      backHandler={close}
    />
  );
}
