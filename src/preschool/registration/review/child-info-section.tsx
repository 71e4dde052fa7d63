import { StyleSheet } from 'react-native';
import { getFormattedString, toLocalDate } from '@/base/dates/date-helpers';
import { Text, type Theme } from '@/design-system';
import { ChildCitizenshipDisplay } from '../../preschool-search/display/search-display';
import { enrolmentDateDisplayFormat, PreschoolLevelDisplayMapping, ServiceTypeDisplay } from '../registration-display';
import type { EnrolmentInfo, RegistrationChild } from '../registration-records';
import { dateOfBirthFormat } from '../registration-steps';
import { EditableSection } from './editable-section';
import { GridSection } from './grid-section';

interface ChildInfoSectionProps {
  selectedChild: RegistrationChild;
  enrolmentInfo: EnrolmentInfo;
  /** Shows or hides the alert that asks for confirmation before editing. */
  toggleAlert: (isVisible: boolean) => void;
  theme: Theme;
}

export function ChildInfoSection({ selectedChild, enrolmentInfo, toggleAlert, theme }: ChildInfoSectionProps) {
  const { childCitizenship, preschoolServiceType, preschoolLevel, enrolmentDate } = enrolmentInfo;
  return (
    <>
      <Text.H3 theme={theme} accessibilityRole="header" style={styles.heading}>
        Child's information
      </Text.H3>
      <GridSection
        theme={theme}
        items={[
          { label: 'Name (as in KTWX/Passport)', text: selectedChild.name },
          { label: 'KTWX/XQB', text: selectedChild.birthCertNo },
          { label: 'Date of Birth', text: getFormattedString(toLocalDate(selectedChild.dob), dateOfBirthFormat) },
        ]}
      />
      <EditableSection
        theme={theme}
        subject="child's information"
        onPress={() => toggleAlert(true)}
        items={[
          { label: 'Nationality/Citizenship', text: childCitizenship && ChildCitizenshipDisplay[childCitizenship] },
          { label: 'Preschool Service Type', text: preschoolServiceType && ServiceTypeDisplay[preschoolServiceType] },
          {
            label: 'Preferred Enrolment Date',
            text: getFormattedString(enrolmentDate, enrolmentDateDisplayFormat),
          },
          { label: 'Preschool Level', text: preschoolLevel && PreschoolLevelDisplayMapping[preschoolLevel] },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 16 },
});
