/*
 * Gives vacancy availabilities the label and colour under which they are shown, looked up by enum
 * value.
 */
import { PreschoolVacancyAvailability } from '@contracts/preschool/preschool-enumerations';

export interface VacancyDisplay {
  readonly label: string;
  /**
   * The legend uses it directly as a background colour, so it is the same in each theme.
   */
  readonly indicatorColor: string;
  /** Shown below the label in the legend. */
  readonly legendNote?: string;
}

/**
 * A lookup can give undefined, and callers have to allow for that; the legend then leaves out the
 * row.
 */
export const VacancyAvailabilityDisplayMapping: Readonly<
  Partial<Record<PreschoolVacancyAvailability, VacancyDisplay>>
> = {
  [PreschoolVacancyAvailability.IMMEDIATE]: { label: 'Immediate availability', indicatorColor: '#4FC029' },
  [PreschoolVacancyAvailability.WITHIN_1_YEAR]: { label: 'Availability within 1 year', indicatorColor: '#c60000' },
  [PreschoolVacancyAvailability.MORE_THAN_1_YEAR]: {
    label: 'More than 1 year',
    indicatorColor: '#a4a4a4',
    legendNote: 'There is no vacancy at the moment. Contact the centre directly for more information.',
  },
};
