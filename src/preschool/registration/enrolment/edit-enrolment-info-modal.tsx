import { useAppDispatch } from '@/base/hooks';
import { rootNavigation } from '@/base/navigation-ref';
import { requestSetEnrolmentInfo } from '../interest-registration-loading';
import { EditModalPage, openEditModal, openPersonDataModal } from '../registration-modal';
import { EnrolmentInfoContent } from './enrolment-info-content';

export const openEditEnrolmentInfoModal = () => openEditModal(<EditEnrolmentInfoModal />, 'psEditEnrolmentInfoModal');

/** The second step as a modal, to edit it from the review page. */
export function EditEnrolmentInfoModal() {
  const dispatch = useAppDispatch();
  const close = () => rootNavigation().goBack();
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
