import type { ScreenNavigation } from '@/base/route-params';
import { EditModalPage, openEditModal } from '../registration-modal';
import { CentresSelectionForm } from './centres-selection-form';

export const openEditCentresSelectionModal = () =>
  openEditModal(<EditCentresSelectionModal />, 'editCentresSelectionModal');

/** The third step once more, from the review page. `navigation` comes from the modal route. */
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
