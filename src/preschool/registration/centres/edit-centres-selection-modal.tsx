import type { ScreenNavigation } from '@/base/route-params';
import { EditModalPage, openEditModal } from '../registration-modal';
import { CentresSelectionForm } from './centres-selection-form';

export const openEditCentresSelectionModal = () =>
  openEditModal(<EditCentresSelectionModal />, 'editCentresSelectionModal');

/** The third step as a modal, to edit it from the review page. The modal route passes `navigation`. */
export const EditCentresSelectionModal = ({ navigation }: { navigation?: ScreenNavigation }) => (
  <EditModalPage>
    {navigation && (
      <CentresSelectionForm
        buttonLabel="Save changes"
        buttonAction={() => navigation.goBack()}
        isOnReviewPage
        navigation={navigation}
      />
    )}
  </EditModalPage>
);
