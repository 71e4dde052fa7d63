import { type PreschoolLevel, PreschoolVacancyAvailability } from '@contracts/preschool/preschool-enumerations';
import type { PreschoolVacancy } from '@contracts/preschool/preschool-records';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { ScreenNavigation } from '@/base/route-params';
import { AlertBox, InfoTooltipIcon, Text, type Theme, ThemeSelector } from '@/design-system';
import { openMoreInfoModal } from '../entry/more-info-modal';
import { hasLevelPill, LevelPill, vacancyInWords } from './level-pill';

interface VacanciesProps {
  theme?: Theme;
  vacancies: readonly PreschoolVacancy[];
}

/** Returns the vacancy of the level that was searched for. Empty if the centre doesn't report one. */
export const transformVacancies = (
  vacancies: readonly PreschoolVacancy[],
  filterLevel: PreschoolLevel | null | undefined,
): PreschoolVacancy[] => vacancies.filter(({ level }) => level === filterLevel).slice(0, 1);

/** Shows when the centre has a place. A press opens the legend of the pills. */
export function Vacancies({ theme, vacancies }: VacanciesProps) {
  const navigation = useNavigation<ScreenNavigation>();
  const known = vacancies.filter(hasLevelPill);
  if (known.length === 0 || known.some(({ availability }) => availability === PreschoolVacancyAvailability.NA)) {
    return (
      <AlertBox theme={theme} type="warning" testID="vacancies">
        <Text.H5 theme={theme} testID="contactCentreLabel">
          Contact centre directly for vacancy availability
        </Text.H5>
      </AlertBox>
    );
  }
  return (
    <View testID="vacancies">
      <TouchableOpacity
        testID="test-more-info"
        accessibilityRole="button"
        accessibilityLabel={`Availability, ${known.map(vacancyInWords).join(', ')}`}
        onPress={() => openMoreInfoModal(navigation)}
      >
        <View style={styles.row}>
          <Text.H5 style={{ color: ThemeSelector.getThemeStyle().TextColors.Secondary }}>Availability</Text.H5>
          <InfoTooltipIcon style={styles.icon} />
        </View>
        <View style={styles.row}>
          {known.map(({ level, availability }) => (
            <LevelPill key={level} theme={theme} level={level} availability={availability} style={styles.pill} />
          ))}
        </View>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 4 },
  icon: { marginLeft: 4 },
  pill: { marginRight: 8 },
});
