import { PreschoolChildCitizenship, PreschoolServiceType } from '@contracts/preschool/preschool-enumerations';
import { StyleSheet, View } from 'react-native';
import { getFormattedString, getLocalDateNow, toDeviceDate, toLocalDate } from '@/base/dates/date-helpers';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { BlockButton, DatePicker, Dropdown, Text } from '@/design-system';
import type { RecordiaDetailsProps } from '@/profile/recordia-details';
import { RecordiaSection } from '@/shared/widgets/recordia-section';
import { ChildCitizenshipDisplay } from '../../preschool-search/display/search-display';
import { interestRegistrationSelectors, keepEnrolmentInput } from '../interest-registration-slice';
import { enrolmentDateDisplayFormat, PreschoolLevelDisplayMapping, ServiceTypeDisplay } from '../registration-display';
import type { EnrolmentInfo, RegistrationChild } from '../registration-records';
import { dateOfBirthFormat, useKeptInput } from '../registration-steps';
import { StepFrame } from '../step-frame';
import { useDraft } from '../use-draft';
import { enrolmentPeriod, isPreschoolDate, withLevel } from './enrolment-rules';

const { SC, PR, FR } = PreschoolChildCitizenship;
const { FULL_DAY, HALF_DAY_AM, HALF_DAY_PM } = PreschoolServiceType;

const childDetails = ({ name, birthCertNo, dob }: RegistrationChild): RecordiaDetailsProps => ({
  title: "Child's Information",
  instructionMessage: 'The following fields are government-verified and not editable through this service.',
  linkText: 'View Auvent Recordia FAQs',
  arrFieldMessage: [
    { field: 'Name (as in KTWX/Passport)', message: name },
    { field: 'KTWX/XQB', message: birthCertNo },
    { field: 'Date of Birth', message: getFormattedString(toLocalDate(dob), dateOfBirthFormat) },
  ],
});

interface EnrolmentInfoContentProps {
  buttonLabel: string;
  /** Has to store the enrolment: this component doesn't. */
  buttonHandler: (enrolmentInfo: EnrolmentInfo) => void;
  isOnReviewPage: boolean;
  onRecordiaSectionPress: (details: RecordiaDetailsProps) => void;
}

/** The form for the child's citizenship, the service type and the enrolment date. */
export function EnrolmentInfoContent(props: EnrolmentInfoContentProps) {
  const child = useAppSelector(interestRegistrationSelectors.getSelectedChild);
  return (
    <StepFrame step={2} isOnReviewPage={props.isOnReviewPage}>
      {child && <EnrolmentOf {...props} child={child} />}
    </StepFrame>
  );
}

function EnrolmentOf(props: EnrolmentInfoContentProps & { child: RegistrationChild }) {
  const { child, buttonLabel, buttonHandler, isOnReviewPage, onRecordiaSectionPress } = props;
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const { getEnrolmentInfo, getEnrolmentInput } = interestRegistrationSelectors;
  const [info, setInfo] = useDraft(useAppSelector(isOnReviewPage ? getEnrolmentInfo : getEnrolmentInput));
  const change = (changes: Partial<EnrolmentInfo>) => setInfo((it) => withLevel({ ...it, ...changes }, child));
  useKeptInput(isOnReviewPage, () => dispatch(keepEnrolmentInput(info)));

  const { childCitizenship, preschoolServiceType, preschoolLevel, enrolmentDate } = info;
  const { first, last } = enrolmentPeriod(child, getLocalDateNow());
  const isTooLate = enrolmentDate && !isPreschoolDate(child, enrolmentDate);
  const Heading = isOnReviewPage ? Text.H2 : Text.H3;
  return (
    <>
      <Heading theme={theme} accessibilityRole="header">
        Fill in child's information
      </Heading>
      <Text.Body theme={theme} style={styles.introduction}>
        Your child’s particulars have been pre-filled using Recordia data.
      </Text.Body>
      <RecordiaSection
        theme={theme}
        name={child.name}
        jwdxqb={child.birthCertNo}
        showCaret
        onPress={() => onRecordiaSectionPress(childDetails(child))}
      />
      <View style={styles.fields}>
        <Dropdown
          theme={theme}
          label="Nationality/Citizenship"
          data={[SC, PR, FR]}
          keyExtractor={String}
          valueExtractor={(citizenship) => ChildCitizenshipDisplay[citizenship]}
          selected={childCitizenship}
          updateValue={(citizenship) => change({ childCitizenship: citizenship })}
          containerStyle={styles.field}
        />
        <Dropdown
          theme={theme}
          label="Preschool Service Type"
          data={[FULL_DAY, HALF_DAY_AM, HALF_DAY_PM]}
          keyExtractor={String}
          valueExtractor={(serviceType) => ServiceTypeDisplay[serviceType] ?? ''}
          selected={preschoolServiceType}
          updateValue={(serviceType) => change({ preschoolServiceType: serviceType })}
          containerStyle={styles.field}
        />
        <DatePicker
          theme={theme}
          label="Preferred Enrolment Date"
          placeholder="SELECT MONTH / YEAR"
          confirmBtnText="Done"
          cancelBtnText="Cancel"
          dateFormat={enrolmentDateDisplayFormat}
          value={enrolmentDate && toDeviceDate(enrolmentDate)}
          minDate={toDeviceDate(first)}
          maxDate={toDeviceDate(last)}
          errorMsg={
            isTooLate ? 'Reselect the date. Your child might not be eligible for preschool at that time.' : undefined
          }
          updateValue={(date) => change({ enrolmentDate: toLocalDate(date) ?? undefined })}
        />
      </View>
      {preschoolLevel && (
        <>
          <Text.Body theme={theme} style={styles.level}>
            Child’s preschool level
          </Text.Body>
          <Text.H4 theme={theme} style={styles.level}>
            {PreschoolLevelDisplayMapping[preschoolLevel]}
          </Text.H4>
          <BlockButton
            theme={theme}
            title={buttonLabel}
            onPress={() => buttonHandler(info)}
            testID="btn-next"
            style={styles.button}
          />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  introduction: { marginTop: 8, marginBottom: 24 },
  // Pushes the elements below to the bottom of the page.
  fields: { flexGrow: 1, paddingTop: 32 },
  field: { flexGrow: 0 },
  level: { textAlign: 'center' },
  button: { marginTop: 24, marginBottom: 40 },
});
