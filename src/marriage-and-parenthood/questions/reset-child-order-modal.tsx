import { useAppDispatch } from '@/base/hooks';
import type { Theme } from '@/design-system';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import {
  acceptUpdateFirstChildBirthOrderRequest,
  cancelUpdateFirstChildBirthOrderRequest,
} from '../rqw-calculator-slice';

/** Asks for confirmation, because a new birth order for the first child removes the answers about the others. */
export function ResetChildOrderModal({ isVisible, theme }: { isVisible: boolean; theme: Theme }) {
  const dispatch = useAppDispatch();
  const cancel = () => dispatch(cancelUpdateFirstChildBirthOrderRequest());
  const accept = () => dispatch(acceptUpdateFirstChildBirthOrderRequest());
  return (
    <LoadingAwareCustomAlertModal
      theme={theme}
      isVisible={isVisible}
      title="Edit Birth Order?"
      description={
        "Editing the birth order will reset your entries. You will have to enter your child's/children's information again.\n\nDo you wish to proceed?"
      }
      isButtonsInOneRow
      primaryButton={{ title: 'Yes', onPress: accept, testID: 'button-yes' }}
      secondaryButton={{ title: 'No', onPress: cancel, design: 'light', testID: 'button-no' }}
      backHandler={cancel}
    />
  );
}
