import type { ScreenNavigation } from '@/base/route-params';
import { EditModalPage, openEditModal, openPersonDataModal } from '../registration-modal';
import { UserParticularsForm } from './user-particulars-form';

export const openEditUserParticularsModal = () =>
  openEditModal(<EditUserParticularsModal />, 'psEditUserParticularsModal');

/** The fourth step as a modal, to edit it from the review page. The modal route passes `navigation`. */
export const EditUserParticularsModal = ({ navigation }: { navigation?: ScreenNavigation }) => (
  <EditModalPage>
    <UserParticularsForm
      buttonLabel="Save changes"
      buttonAction={() => navigation?.goBack()}
      isOnReviewPage
      onRecordiaSectionClick={(arrFieldMessage) => openPersonDataModal({ title: 'Your Particulars', arrFieldMessage })}
    />
  </EditModalPage>
);
