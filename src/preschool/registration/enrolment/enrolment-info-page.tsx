import { useAppDispatch } from '@/base/hooks';
import type { RouteScreenProps } from '@/base/route-params';
import { requestSetEnrolmentInfo } from '../interest-registration-loading';
import { useSelectedChild } from '../registration-steps';
import { EnrolmentInfoContent } from './enrolment-info-content';

/** The second step. Its button checks which bookmarked centres accept the child. */
export function EnrolmentInfoPage({ navigation }: RouteScreenProps<'psEnrolmentInfoPage'>) {
  const dispatch = useAppDispatch();
  useSelectedChild(navigation);
  const openNextPage = () => navigation.navigate('psCentresSelectionPage');
  return (
    <EnrolmentInfoContent
      buttonLabel="Next"
      buttonHandler={(info) => void dispatch(requestSetEnrolmentInfo(info, openNextPage))}
      isOnReviewPage={false}
      onRecordiaSectionPress={(details) => navigation.push('psRecordiaDetailsPage', details)}
    />
  );
}
