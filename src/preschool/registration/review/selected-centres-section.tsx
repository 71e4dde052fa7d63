import type { CentreEligibilityApiDomain } from '@contracts/preschool/registration';
import { PreschoolInterestEligibilityStatus } from '@contracts/preschool/registration-enumerations';
import { StyleSheet, View } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { CentresBand } from '../centres/centres-band';
import { EditLink } from './editable-section';

interface SelectedCentresSectionProps {
  selectedCentres: readonly CentreEligibilityApiDomain[];
  bookmarkedCentresDetails: readonly CentreEligibilityApiDomain[];
  onEditHandler: () => void;
  theme: Theme;
}

export function SelectedCentresSection(props: SelectedCentresSectionProps) {
  const { selectedCentres, bookmarkedCentresDetails, onEditHandler, theme } = props;
  const canSelect = bookmarkedCentresDetails.some(
    ({ eligibility }) => eligibility === PreschoolInterestEligibilityStatus.ELIGIBLE,
  );
  return (
    <View style={styles.section}>
      <Text.H3 theme={theme} accessibilityRole="header">
        Selected preschool centres
      </Text.H3>
      {canSelect && (
        <View style={styles.count}>
          <Text.H4 theme={theme} testID="numSelectionText">{`${selectedCentres.length} selected`}</Text.H4>
          <EditLink theme={theme} subject="selected preschool centres" onPress={onEditHandler} />
        </View>
      )}
      {canSelect && selectedCentres.length > 0 && <CentresBand theme={theme} centres={selectedCentres} />}
      {canSelect && selectedCentres.length === 0 && (
        <WayOut
          theme={theme}
          testID="invalidSelectionMessage"
          message="The centre(s) you have previously selected are no longer applicable due to changes in your child’s details."
          introduction="You can either:"
          proposals={[
            'click ‘Edit’ to select again from your list of bookmarked centre(s)',
            'or change your child’s service type, enrolment date or preschool level',
          ]}
        />
      )}
      {!canSelect && (
        <WayOut
          theme={theme}
          testID="noEligibleCentreMessage"
          message="There are no suitable centres for you to select and indicate interest for your child."
          introduction="You can try to:"
          proposals={[
            'search and bookmark new preschool centre(s) to select',
            'or change your child’s service type, enrolment date or preschool level',
          ]}
        />
      )}
    </View>
  );
}

interface WayOutProps {
  message: string;
  introduction: string;
  proposals: readonly string[];
  testID: string;
  theme: Theme;
}

/** Explains why nothing can be submitted, and what the user can do about it. */
function WayOut({ message, introduction, proposals, testID, theme }: WayOutProps) {
  const error = { color: ThemeSelector.getThemeStyle(theme).TextColors.Validation.Error };
  return (
    <View testID={testID} style={styles.wayOut}>
      <Text.Body theme={theme} weight="semi-bold" style={error}>
        {`${message}\n\n${introduction}`}
      </Text.Body>
      {proposals.map((proposal) => (
        <Text.Body key={proposal} theme={theme} weight="semi-bold" bulleted bulletStyle={error} style={error}>
          {proposal}
        </Text.Body>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 16, marginBottom: 40 },
  count: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  wayOut: { gap: 4 },
});
