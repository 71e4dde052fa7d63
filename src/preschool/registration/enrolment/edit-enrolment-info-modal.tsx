import { useAppDispatch } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { requestSetEnrolmentInfo } from '../interest-registration-loading';
import { EditModalPage, openEditModal, openPersonDataModal } from '../registration-modal';
import { EnrolmentInfoContent } from './enrolment-info-content';

export const openEditEnrolmentInfoModal = () => openEditModal(<EditEnrolmentInfoModal />, 'psEditEnrolmentInfoModal');

/** The second step as a modal, to edit it from the review page. The modal route passes `navigation`. */
export function EditEnrolmentInfoModal({ navigation }: { navigation?: ScreenNavigation }) {
  const dispatch = useAppDispatch();
  const close = () => navigation?.goBack();
  return (
    <EditModalPage>
      <EnrolmentInfoContent
        buttonLabel="Save changes"
        buttonHandler={(info) => void dispatch(requestSetEnrolmentInfo(info, close))}
        isOnReviewPage
        onRecordiaSectionPress={openPersonDataModal}
      />
    </EditModalPage>
  );
}
