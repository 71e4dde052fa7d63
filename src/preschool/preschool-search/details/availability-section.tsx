import type { PreschoolAvailability } from '@contracts/preschool/preschool-details';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { AlertBox, Text, type Theme } from '@/design-system';
import { ResultDetailsLabels } from '../display/details-labels';
import { hasLevelPill, LevelPill, vacancyInWords } from '../results/level-pill';
import { DetailsSection } from './details-section';

interface AvailabilitySectionProps {
  theme?: Theme;
  availability?: readonly PreschoolAvailability[];
  /** Opens the legend of the pills. */
  toggleAvailabilityModal: () => void;
}

/** Shows for each level when the centre has a place. */
export function AvailabilitySection({ theme, availability = [], toggleAvailabilityModal }: AvailabilitySectionProps) {
  const vacancies = availability.filter(hasLevelPill).map(({ level, status }) => ({ level, availability: status }));
  if (vacancies.length === 0) {
    return (
      <DetailsSection theme={theme} title={ResultDetailsLabels.availability}>
        <AlertBox theme={theme} type="warning" testID="availability_unknown_alert_box">
          <Text.Body theme={theme}>Contact centre directly for vacancy availability.</Text.Body>
        </AlertBox>
      </DetailsSection>
    );
  }
  return (
    <DetailsSection
      theme={theme}
      title={ResultDetailsLabels.availability}
      testID="availability"
      explain={toggleAvailabilityModal}
    >
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={vacancies.map(vacancyInWords).join(', ')}
        onPress={toggleAvailabilityModal}
      >
        <View style={styles.pills}>
          {vacancies.map((vacancy) => (
            <LevelPill key={vacancy.level} theme={theme} {...vacancy} style={styles.pill} />
          ))}
        </View>
      </TouchableOpacity>
    </DetailsSection>
  );
}

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, columnGap: 8 },
  pill: { paddingHorizontal: 8 },
});
