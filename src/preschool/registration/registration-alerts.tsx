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
  /** Called once the alert has closed, on iOS only. */
  onModalHide?: () => void;
}

/** Asks for confirmation before the user's choices are changed or lost. */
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

/** Explains why something isn't possible. Hidden while `message` is undefined. */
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
