import {
  PreschoolChildCitizenship,
  PreschoolFood,
  type PreschoolLevel,
  PreschoolSecondLanguage,
  PreschoolType,
} from '@contracts/preschool/preschool-enumerations';
import type { FeeRangeFilter } from '@contracts/preschool/search-records';
import { PreschoolLevelDisplayMapping } from './search-display';

// The options of the filters, in display order. Those for citizenship and service type are in `search-display.ts`.

/** The number of options that a long section shows before the user expands it. */
export const FILTER_ROW_LIMIT = 3;

/** In dollars. At this end of the slider, the range has no upper limit. */
export const FEE_SLIDER_END = 3000;

/** The initial fee range of a search. */
export const ChildCitizenshipToFeeRangeMapping: Readonly<Record<PreschoolChildCitizenship, FeeRangeFilter>> = {
  [PreschoolChildCitizenship.SC]: { min: 0, max: 2000 },
  [PreschoolChildCitizenship.PR]: { min: 0, max: 2000 },
  [PreschoolChildCitizenship.FR]: { min: 0 },
};

export const PreschoolTypeDisplay: Readonly<Record<PreschoolType, string>> = {
  [PreschoolType.CHILDCARE_CENTRE]: 'Childcare Centre',
  [PreschoolType.EARLY_YEARS_CENTRE]: 'Early Years Centre (EYC)',
  [PreschoolType.KINDERGARTEN]: 'Kindergarten',
};

export const PreschoolLevelDisplay: Readonly<
  Partial<Record<PreschoolLevel, { readonly label: string; readonly subLabel: string }>>
> = Object.fromEntries(
  Object.entries(PreschoolLevelDisplayMapping).map(([level, { title, years }]) => [
    level,
    { label: title, subLabel: years },
  ]),
);

export const MotherTongueDisplay: Readonly<Partial<Record<PreschoolSecondLanguage, string>>> = {
  [PreschoolSecondLanguage.ZH]: 'Chinese',
  [PreschoolSecondLanguage.MS]: 'Malay',
  [PreschoolSecondLanguage.TA]: 'Tamil',
  [PreschoolSecondLanguage.OTHERS]: 'Others',
};

interface FoodGroup {
  /** The heading above these options. */
  readonly group?: string;
  readonly food: Readonly<Partial<Record<PreschoolFood, string>>>;
}

export const PreschoolFoodDisplay: readonly FoodGroup[] = [
  { food: { [PreschoolFood.VEGETARIAN]: 'Vegetarian' } },
  {
    group: 'Halal Food (with Certification from QXVZ)',
    food: {
      [PreschoolFood.HALAL_CERTIFIED_BEEF]: 'With Beef',
      [PreschoolFood.HALAL_CERTIFIED_NO_BEEF]: 'With No Beef',
    },
  },
  {
    group: 'Halal Food (without Certification from QXVZ)',
    food: {
      [PreschoolFood.HALAL_NOT_CERTIFIED_BEEF]: 'With Beef (No Pork No Lard)',
      [PreschoolFood.HALAL_NOT_CERTIFIED_NO_BEEF]: 'With No Beef (No Pork No Lard)',
    },
  },
  {
    group: 'Non-Halal Sources',
    food: {
      [PreschoolFood.NON_HALAL_BEEF]: 'With Beef (No Pork No Lard)',
      [PreschoolFood.NON_HALAL_NO_BEEF]: 'With No Beef (No Pork No Lard)',
    },
  },
];
