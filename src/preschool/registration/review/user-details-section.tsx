import { CountrySettings } from '@contracts/core';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getFormattedString, toLocalDate } from '@/base/dates/date-helpers';
import { throttle } from '@/base/debounce';
import { Text, type Theme } from '@/design-system';
import { openEditUserParticularsModal } from '../particulars/edit-user-particulars-modal';
import { nationalityDisplayMapper } from '../particulars/nationality-display';
import { isForeigner } from '../particulars/validate-recordia';
import type { UserParticulars } from '../registration-records';
import { dateOfBirthFormat } from '../registration-steps';
import { EditableSection } from './editable-section';
import { GridSection } from './grid-section';

const PRESS_INTERVAL_MS = 2000;

/** The applicant's details. Foreigners can edit their postal code, because the person data may lack a valid one. */
export function UserDetailsSection({ userParticulars, theme }: { userParticulars: UserParticulars; theme: Theme }) {
  const { name, jwdxqb, nationality, dob, postalCode, mobileNo, email, citizenshipType } = userParticulars;
  const [edit] = useState(() => throttle(openEditUserParticularsModal, PRESS_INTERVAL_MS, { trailing: false }));
  const postalItem = { label: 'Postal Code', text: postalCode };
  const isPostalCodeEditable = isForeigner(citizenshipType);
  return (
    <>
      <Text.H3 theme={theme} accessibilityRole="header" style={styles.heading}>
        Your details
      </Text.H3>
      <GridSection
        theme={theme}
        items={[
          { label: 'Name (as in KTWX/Passport)', text: name },
          { label: 'KTWX/XQB', text: jwdxqb },
          { label: 'Nationality/Citizenship', text: nationalityDisplayMapper(nationality) },
          { label: 'Date of Birth', text: getFormattedString(toLocalDate(dob), dateOfBirthFormat) },
          ...(isPostalCodeEditable ? [] : [postalItem]),
        ]}
      />
      <EditableSection
        theme={theme}
        subject="your details"
        onPress={() => edit()}
        items={[
          ...(isPostalCodeEditable ? [{ ...postalItem, testID: 'postalCodeField' }] : []),
          { label: 'Mobile No.', text: mobileNo && `+${CountrySettings.callingCode} ${mobileNo}` },
          { label: 'Email', text: email },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 16 },
});
