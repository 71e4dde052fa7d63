import { useRef } from 'react';
import { os } from '@/platform/device';
import { AlertModal } from '../registration-alerts';

interface EditChildInfoAlertProps {
  showAlertModal: boolean;
  toggleAlert: (isVisible: boolean) => void;
  onOpenEnrolmentInfoModal: () => void;
}

/** Asks for confirmation before the user edits the enrolment. */
export function EditChildInfoAlert(props: EditChildInfoAlertProps) {
  const { showAlertModal, toggleAlert, onOpenEnrolmentInfoModal } = props;
  const isModalWaiting = useRef(false);
  const close = () => toggleAlert(false);

  const confirm = () => {
    close();
    // iOS can't open a modal while an alert is closing, so `onModalHide` opens it.
    if (os === 'ios') isModalWaiting.current = true;
    else onOpenEnrolmentInfoModal();
  };
  const openWaitingModal = () => {
    if (!isModalWaiting.current) return;
    isModalWaiting.current = false;
    onOpenEnrolmentInfoModal();
  };
  return (
    <AlertModal
      testID="alertModal"
      animation="none"
      isVisible={showAlertModal}
      title="Edit your child’s details?"
      description="Editing your child’s preschool service type and enrolment date may affect the list of centres you’ve selected."
      setHidden={close}
      okButtonHandler={confirm}
      onModalHide={openWaitingModal}
    />
  );
}
