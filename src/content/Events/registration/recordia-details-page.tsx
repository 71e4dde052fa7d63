import { toLocalDate } from '@/base/dates/date-helpers';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { RecordiaDetails } from '@/profile/recordia-details';
import { formatDate } from '../event-labels';
import { userParticularsSelector } from '../registration-result';
import { eventRegistrationRecordiaDetailsTranslationSelector } from './registration-texts';

/** Lists the person data that the organiser gets in addition to the form. */
export function RecordiaDetailsPage({ navigation }: RouteScreenProps<'eventRegistrationRecordiaDetails'>) {
  const theme = useAppSelector(getTheme);
  const texts = useAppSelector(eventRegistrationRecordiaDetailsTranslationSelector);
  const particulars = useAppSelector(userParticularsSelector);
  usePageInstead(navigation, !particulars, 'events');
  if (!particulars) return null;
  const { name, jwdxqb, sex, dob, postal } = particulars;
  return (
    <RecordiaDetails
      theme={theme}
      title={texts.title}
      instructionMessage={texts.instructionMessage}
      linkText={texts.link}
      arrFieldMessage={[
        { field: texts.nameLabel, message: name },
        { field: texts.ktwxLabel, message: jwdxqb },
        { field: texts.genderLabel, message: sex },
        { field: texts.dobLabel, message: formatDate(toLocalDate(dob)) },
        ...(postal ? [{ field: texts.postalCodeLabel, message: postal }] : []),
      ]}
    />
  );
}
