/*
 * Displays texts that the caller supplies, either as a page of its own or embedded in another
 * component. Without a list of fields it renders nothing and asks for the start page of the
 * registration instead.
 */
import { useNavigation } from '@react-navigation/native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { RecordiaDetails, type RecordiaDetailsProps } from '@/profile/recordia-details';

type Inputs = Omit<RecordiaDetailsProps, 'theme'>;

/**
 * Merges this page into the shared route types, so that its parameters are type-checked.
 */
declare module '@/base/route-params' {
  interface RouteParams {
    psRecordiaDetailsPage: Inputs;
  }
}

type PageProps = Partial<RouteScreenProps<'psRecordiaDetailsPage'> & Inputs>;

/**
 * Lists the person data that the registration of interest uses. The texts come from the route, or from the props if the
 * props include a title.
 */
export function RecordiaDetailsPage({ route, ...inputs }: PageProps) {
  // Comes from the hook because an embedded use may pass no navigation prop.
  const navigation = useNavigation<ScreenNavigation>();
  const theme = useAppSelector(getTheme);
  // The two sources are never mixed: with a title in the props, the route's texts are ignored,
  // even those that the props lack.
  const given: Partial<Inputs> = inputs.title ? inputs : { ...route?.params };
  const { title, instructionMessage, linkText, arrFieldMessage } = given;
  // An empty array counts as a list, so it doesn't lead away from the page.
  const hasFields = Array.isArray(arrFieldMessage);
  // Has to run before the early return, as it is a hook; the condition is passed in instead.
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
