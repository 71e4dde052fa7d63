import { type PreschoolLevel, PreschoolVacancyAvailability } from '@contracts/preschool/preschool-enumerations';
import type { StyleProp, ViewStyle } from 'react-native';
import { Pill, type Theme, ThemeSelector } from '@/design-system';
import { Colors } from '@/shared/widgets/app-theme';
import { PreschoolLevelDisplayMapping } from '../display/search-display';
import { VacancyAvailabilityDisplayMapping } from '../display/vacancy-display';

interface Vacancy {
  level: PreschoolLevel;
  availability: PreschoolVacancyAvailability;
}

interface LevelPillProps extends Vacancy {
  theme?: Theme;
  style?: StyleProp<ViewStyle>;
}

const dots: Readonly<Partial<Record<PreschoolVacancyAvailability, string>>> = {
  [PreschoolVacancyAvailability.IMMEDIATE]: Colors.GREEN,
  [PreschoolVacancyAvailability.WITHIN_1_YEAR]: Colors.RED,
};

/** Only known levels have a pill. Centres may report levels that users can't search for. */
export const hasLevelPill = ({ level }: Pick<Vacancy, 'level'>): boolean => level in PreschoolLevelDisplayMapping;

/** The short name of a level, with a coloured dot that shows when a place is available. */
export function LevelPill({ theme, level, availability, style }: LevelPillProps) {
  const { TextStyles, TextColors } = ThemeSelector.getThemeStyle(theme);
  const dot = dots[availability];
  return (
    <Pill
      theme={theme}
      testID={`pill_${level}`}
      label={PreschoolLevelDisplayMapping[level]?.vacancyDisplay ?? ''}
      indicatorColor={dot ?? Colors.DISABLED}
      labelStyle={[TextStyles.xsmall, !dot && { color: TextColors.Disabled }]}
      style={style}
    />
  );
}

/** Describes a pill for screen readers, such as "Kindergarten (K1): Immediate availability". */
export const vacancyInWords = ({ level, availability }: Vacancy): string =>
  `${PreschoolLevelDisplayMapping[level]?.title}: ${VacancyAvailabilityDisplayMapping[availability]?.label ?? 'unknown'}`;
