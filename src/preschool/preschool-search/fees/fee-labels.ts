/*
 * Gives the keys of the consolidated fees their English texts and sets the order in which the fees
 * page lists them. The sub-category and item lists are the keys of the same maps that the label
 * functions read, in insertion order, so moving an entry moves its row. The page walks these lists
 * instead of the fees, so a sub-category or item without an entry stays hidden.
 */
import {
  PreschoolChildCitizenship,
  PreschoolLevel,
  PreschoolServiceType,
  PreschoolType,
} from '@contracts/preschool/preschool-enumerations';
import { fullDayItem, halfDayItem } from './fee-consolidation';

// Texts for the page of fees, in English only. The page lists everything in the order of these tables.

const ChildCitizenshipDisplay: ReadonlyMap<string, string> = new Map([
  [PreschoolChildCitizenship.SC, 'Estavia citizen'],
  [PreschoolChildCitizenship.PR, 'Permanent resident'],
  [PreschoolChildCitizenship.FR, 'Foreigner'],
]);

const LevelOfferedSubCategoryDisplay: ReadonlyMap<string, string> = new Map([
  [PreschoolLevel.INFANT, 'Infant Care (IC)'],
  [PreschoolLevel.PG, 'Playgroup (PG)'],
  [PreschoolLevel.N1, 'Pre-Nursery (N1)'],
  [PreschoolLevel.N2, 'Nursery (N2)'],
  [PreschoolLevel.K1, 'Kindergarten (K1)'],
  [PreschoolLevel.K2, 'Kindergarten (K2)'],
]);

const ServiceTypeSubCategoryDisplay: ReadonlyMap<string, string> = new Map([
  [PreschoolServiceType.FLEXI_CARE_1, 'Flexi Care (12 hrs - 24 hrs)'],
  [PreschoolServiceType.FLEXI_CARE_3, 'Flexi Care (36 hrs - 48 hrs)'],
  // No title, because the only item below it has the same name.
  [PreschoolServiceType.EMERGENCY_CARE, ''],
]);

/**
 * Levels are spread first, so their groups come before flexi care and emergency care.
 */
const SubCategoryDisplay = new Map([...LevelOfferedSubCategoryDisplay, ...ServiceTypeSubCategoryDisplay]);

const { CHILDCARE_CENTRE, EARLY_YEARS_CENTRE, KINDERGARTEN } = PreschoolType;

/** Items without a text, such as a kindergarten's full day, are not shown. */
const ServiceTypeItemDisplay: ReadonlyMap<string, string> = new Map([
  [halfDayItem(EARLY_YEARS_CENTRE), 'Infant Care Half Day'],
  [fullDayItem(EARLY_YEARS_CENTRE), 'Infant Care Full Day'],
  [halfDayItem(CHILDCARE_CENTRE), 'Childcare Half Day'],
  [fullDayItem(CHILDCARE_CENTRE), 'Childcare Full Day'],
  [halfDayItem(KINDERGARTEN), 'Kindergarten Half Day'],
  [EARLY_YEARS_CENTRE, 'Infant Care'],
  [CHILDCARE_CENTRE, 'Childcare'],
  [PreschoolServiceType.EMERGENCY_CARE, PreschoolServiceType.EMERGENCY_CARE],
]);

/**
 * This order comes from the enumeration, so rearranging the citizenship texts above doesn't move
 * the groups.
 */
export const categoryFields = PreschoolChildCitizenship.fn.values();
export const subCategoryFields = [...SubCategoryDisplay.keys()];
export const itemFields = [...ServiceTypeItemDisplay.keys()];

export const getCategoryDisplayLabel = (key: string): string => ChildCitizenshipDisplay.get(key) ?? key;
/**
 * Only a missing key falls back to itself. With || in place of ??, the empty title of emergency
 * care would turn into its key, and the name would appear twice.
 */
export const getSubCategoryDisplayLabel = (key: string): string => SubCategoryDisplay.get(key) ?? key;
export const getItemDisplayLabel = (key: string): string => ServiceTypeItemDisplay.get(key) ?? key;
