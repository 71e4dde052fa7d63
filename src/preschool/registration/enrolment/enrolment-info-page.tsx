import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { PageContainer } from '@/navigation/helpers/page-container';
import { requestSetEnrolmentInfo } from '../interest-registration-loading';
import { registrationStep, useSelectedChild } from '../registration-steps';
import { EnrolmentInfoContent } from './enrolment-info-content';

/** The second step. Its button checks which bookmarked centres accept the child. */
export function EnrolmentInfoPage({ navigation }: RouteScreenProps<'psEnrolmentInfoPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  useSelectedChild(navigation);
  const openNextPage = () => navigation.navigate('psCentresSelectionPage');
  return (
    <PageContainer {...registrationStep} theme={theme} currentStep={2}>
      <EnrolmentInfoContent
        buttonLabel="Next"
        buttonHandler={(info) => void dispatch(requestSetEnrolmentInfo(info, openNextPage))}
        isOnReviewPage={false}
        onRecordiaSectionPress={(details) => navigation.push('psRecordiaDetailsPage', details)}
      />
    </PageContainer>
  );
}
