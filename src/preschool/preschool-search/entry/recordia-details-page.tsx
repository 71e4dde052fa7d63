import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { RecordiaDetails, type RecordiaDetailsProps } from '@/profile/recordia-details';

type Inputs = Omit<RecordiaDetailsProps, 'theme'>;

declare module '@/base/route-params' {
  interface RouteParams {
    psRecordiaDetailsPage: Inputs;
  }
}

/** Lists the person data that the registration of interest uses. */
export function RecordiaDetailsPage({ navigation, route }: RouteScreenProps<'psRecordiaDetailsPage'>) {
  const theme = useAppSelector(getTheme);
  const { title, instructionMessage, linkText, arrFieldMessage } = (route.params ?? {}) as Partial<Inputs>;
  const hasFields = Array.isArray(arrFieldMessage);
  usePageInstead(navigation, !hasFields, 'psStartIndicationOfInterestPage');
  if (!hasFields) return null;
  return (
    <RecordiaDetails
      theme={theme}
      title={title}
      instructionMessage={instructionMessage}
      linkText={linkText}
      arrFieldMessage={arrFieldMessage}
    />
  );
}
