import { rootNavigation } from '@/base/navigation-ref';
import { EditModalPage, openEditModal } from '../registration-modal';
import { CentresSelectionForm } from './centres-selection-form';

export const openEditCentresSelectionModal = () =>
  openEditModal(<EditCentresSelectionModal />, 'editCentresSelectionModal');

/** The third step as a modal, to edit it from the review page. */
export const EditCentresSelectionModal = () => (
  <EditModalPage>
    <CentresSelectionForm
      buttonLabel="Save changes"
      buttonAction={() => rootNavigation().goBack()}
      isOnReviewPage
      navigation={rootNavigation()}
    />
  </EditModalPage>
);
