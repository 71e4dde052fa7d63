import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { PageContainer } from '@/navigation/helpers/page-container';
import { fetchUserParticulars } from '../interest-registration-loading';
import { registrationStep, useSelectedChild } from '../registration-steps';
import { CentresSelectionForm } from './centres-selection-form';

/** The third step. Its button loads the applicant's particulars for the next step. */
export function CentresSelectionPage({ navigation }: RouteScreenProps<'psCentresSelectionPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  useSelectedChild(navigation);
  const openNextPage = () => navigation.navigate('psUserParticularsPage');
  return (
    <PageContainer {...registrationStep} theme={theme} currentStep={3}>
      <CentresSelectionForm
        buttonLabel="Next"
        buttonAction={() => void dispatch(fetchUserParticulars(openNextPage))}
        isOnReviewPage={false}
        navigation={navigation}
      />
    </PageContainer>
  );
}
