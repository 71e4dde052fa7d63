import {
  PreschoolChildCitizenship,
  PreschoolLevel,
  PreschoolServiceModel,
  PreschoolServiceType,
  PreschoolType,
} from '@contracts/preschool/preschool-enumerations';
import type { ImageSourcePropType } from 'react-native';
import childcareLabel from '@/assets/preschool/ic-childcare-label.png';
import kindergartenLabel from '@/assets/preschool/ic-kindergarten-label.png';
import { Logger } from '@/base/logger';
import { isFullDay, isHalfDay } from './service-types';

// Texts for search, results and details, in English only. Pages list them in the order of these tables.

/** The page size of search results, and of suggested centre names. */
export const PAGE_SIZE = 20;

export interface LevelDisplay {
  readonly title: string;
  /** The age of the children, such as "3 yrs". */
  readonly years: string;
  /** A short name that fits into a pill. */
  readonly vacancyDisplay: string;
}

/** The levels that users can search for. Centres may also report others. */
export const PreschoolLevelDisplayMapping: Readonly<Partial<Record<PreschoolLevel, LevelDisplay>>> = {
  [PreschoolLevel.INFANT]: { title: 'Infant Care (IC)', years: '2 - 18 mths', vacancyDisplay: 'IC' },
  [PreschoolLevel.PG]: { title: 'Playgroup (PG)', years: '18 mths - 2 yrs', vacancyDisplay: 'PG' },
  [PreschoolLevel.N1]: { title: 'Pre-Nursery (N1)', years: '3 yrs', vacancyDisplay: 'N1' },
  [PreschoolLevel.N2]: { title: 'Nursery (N2)', years: '4 yrs', vacancyDisplay: 'N2' },
  [PreschoolLevel.K1]: { title: 'Kindergarten (K1)', years: '5 yrs', vacancyDisplay: 'K1' },
  [PreschoolLevel.K2]: { title: 'Kindergarten (K2)', years: '6 yrs', vacancyDisplay: 'K2' },
};

export const PreschoolLevelLegend: Readonly<
  Partial<Record<PreschoolLevel, { readonly label: string; readonly ageRange: string }>>
> = {
  [PreschoolLevel.INFANT]: { label: 'Infant Care', ageRange: '2 - 18 mths' },
  [PreschoolLevel.PG]: { label: 'Playgroup', ageRange: '18 mths - 2 yrs' },
  [PreschoolLevel.N1]: { label: 'Pre-Nursery', ageRange: '3 yrs' },
  [PreschoolLevel.N2]: { label: 'Nursery', ageRange: '4 yrs' },
  [PreschoolLevel.K1]: { label: 'Kindergarten', ageRange: '5 yrs' },
  [PreschoolLevel.K2]: { label: 'Kindergarten', ageRange: '6 yrs' },
};

/** Kindergartens of the education ministry have only these levels. */
export const PreschoolLevelOperatingHoursDisplayMapping: Readonly<Partial<Record<PreschoolLevel, LevelDisplay>>> = {
  [PreschoolLevel.K1]: { title: 'Kindergarten 1', years: '5 yrs', vacancyDisplay: 'K1' },
  [PreschoolLevel.K2]: { title: 'Kindergarten 2', years: '6 yrs', vacancyDisplay: 'K2' },
};

export const PreschoolTypeDisplay: Readonly<
  Record<PreschoolType, { readonly title: string; readonly icon: ImageSourcePropType }>
> = {
  [PreschoolType.CHILDCARE_CENTRE]: { title: 'Childcare Centre', icon: childcareLabel },
  [PreschoolType.EARLY_YEARS_CENTRE]: { title: 'Early Years Centre (EYC)', icon: childcareLabel },
  [PreschoolType.KINDERGARTEN]: { title: 'Kindergarten', icon: kindergartenLabel },
};

export const ChildCitizenshipDisplay: Readonly<Record<PreschoolChildCitizenship, string>> = {
  [PreschoolChildCitizenship.SC]: 'Estavia Citizen',
  [PreschoolChildCitizenship.PR]: 'Permanent Resident',
  [PreschoolChildCitizenship.FR]: 'Foreigner',
};

export const FilterServiceTypeDisplay: Readonly<Record<PreschoolServiceType, string>> = {
  [PreschoolServiceType.FULL_DAY]: PreschoolServiceType.FULL_DAY,
  [PreschoolServiceType.HALF_DAY_AM]: 'Half Day (Morning)',
  [PreschoolServiceType.HALF_DAY_PM]: 'Half Day (Afternoon)',
  [PreschoolServiceType.FLEXI_CARE_1]: 'Flexi Care (12 hrs - 24 hrs)',
  [PreschoolServiceType.FLEXI_CARE_3]: 'Flexi Care (36 hrs - 48 hrs)',
  [PreschoolServiceType.EMERGENCY_CARE]: PreschoolServiceType.EMERGENCY_CARE,
};

/** Removes the placeholder for an unknown postal code, and separates the parts. Some centres have no address. */
export const formatAddress = (address: string | null | undefined): string =>
  (address ?? '').replace(',000000', '').replaceAll(',', ', ');

const byPreference = PreschoolServiceType.fn.values();

/** Picks the service that is shown if the user hasn't chosen one. */
export const getDefaultServiceTypeToDisplay = (
  serviceTypes: readonly PreschoolServiceType[],
): PreschoolServiceType | undefined =>
  [...serviceTypes].sort((a, b) => byPreference.indexOf(a) - byPreference.indexOf(b))[0];

export function getPreschoolServiceTypeDisplay(
  serviceModel: PreschoolServiceModel,
  level: PreschoolLevel | null | undefined,
  serviceType: PreschoolServiceType | undefined,
): string | undefined {
  if (!serviceType) return undefined;
  const care = level === PreschoolLevel.INFANT ? 'Infant Care' : 'Childcare';
  if (isFullDay(serviceType)) return `${care} Full Day`;
  if (!isHalfDay(serviceType)) return FilterServiceTypeDisplay[serviceType];
  return `${serviceModel === PreschoolServiceModel.KN ? 'Kindergarten' : care} Half Day`;
}

/**
 * Maps a centre's service model to a single type. If the model combines two types, the one that the user searched for
 * wins. Throws for a model that this version of the app doesn't know: lists use `knownPreschoolType` instead.
 */
export function transformPreschoolServiceModelToPreschoolType(
  serviceModel: PreschoolServiceModel,
  selectedTypes: readonly PreschoolType[] | undefined,
  isEnteredFromBookmark = false,
): PreschoolType {
  const { CHILDCARE_CENTRE, EARLY_YEARS_CENTRE, KINDERGARTEN } = PreschoolType;
  const isChildcareWanted = !isEnteredFromBookmark && selectedTypes?.includes(CHILDCARE_CENTRE);
  switch (serviceModel) {
    case PreschoolServiceModel.CC:
      return CHILDCARE_CENTRE;
    case PreschoolServiceModel.EYC:
      return EARLY_YEARS_CENTRE;
    case PreschoolServiceModel.KN:
      return KINDERGARTEN;
    case PreschoolServiceModel.DS:
      return isEnteredFromBookmark || isChildcareWanted ? CHILDCARE_CENTRE : KINDERGARTEN;
    case PreschoolServiceModel.EYC_DS:
      return isChildcareWanted ? CHILDCARE_CENTRE : EARLY_YEARS_CENTRE;
    default: {
      const message = 'Unable to transform preschool operating model to preschool type';
      Logger.error(message);
      throw new Error(message);
    }
  }
}
