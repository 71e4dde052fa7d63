import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { RecordiaDetails, type RecordiaDetailsProps } from '@/profile/recordia-details';

type Inputs = Omit<RecordiaDetailsProps, 'theme'>;

declare module '@/base/route-params' {
  interface RouteParams {
    psRecordiaDetailsPage: Inputs;
  }
}

/** What the registration of interest takes from the person data: as a page of its own, or with a title as a modal's. */
export function RecordiaDetailsPage(props: Partial<Inputs> & { route?: { params?: Partial<Inputs> } }) {
  const theme = useAppSelector(getTheme);
  const { title, instructionMessage, linkText, arrFieldMessage } = (props.title ? props : props.route?.params) ?? {};
  return (
    <RecordiaDetails
      theme={theme}
      title={title}
      instructionMessage={instructionMessage}
      linkText={linkText}
      arrFieldMessage={Array.isArray(arrFieldMessage) ? arrFieldMessage : []}
    />
  );
}
