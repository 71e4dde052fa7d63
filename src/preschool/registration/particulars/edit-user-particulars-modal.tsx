import { rootNavigation } from '@/base/navigation-ref';
import { EditModalPage, openEditModal, openPersonDataModal } from '../registration-modal';
import { UserParticularsForm } from './user-particulars-form';

export const openEditUserParticularsModal = () =>
  openEditModal(<EditUserParticularsModal />, 'psEditUserParticularsModal');

/** The fourth step as a modal, to edit it from the review page. */
export const EditUserParticularsModal = () => (
  <EditModalPage>
    <UserParticularsForm
      buttonLabel="Save changes"
      buttonAction={() => rootNavigation().goBack()}
      isOnReviewPage
      onRecordiaSectionClick={(arrFieldMessage) => openPersonDataModal({ title: 'Your Particulars', arrFieldMessage })}
    />
  </EditModalPage>
);
