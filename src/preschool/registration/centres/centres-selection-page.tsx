import { useAppDispatch } from '@/base/hooks';
import type { RouteScreenProps } from '@/base/route-params';
import { fetchUserParticulars } from '../interest-registration-loading';
import { useSelectedChild } from '../registration-steps';
import { CentresSelectionForm } from './centres-selection-form';

/** The third step. Its button loads the applicant's particulars for the next step. */
export function CentresSelectionPage({ navigation }: RouteScreenProps<'psCentresSelectionPage'>) {
  const dispatch = useAppDispatch();
  useSelectedChild(navigation);
  const openNextPage = () => navigation.navigate('psUserParticularsPage');
  return (
    <CentresSelectionForm
      buttonLabel="Next"
      buttonAction={() => void dispatch(fetchUserParticulars(openNextPage))}
      isOnReviewPage={false}
      navigation={navigation}
    />
  );
}
