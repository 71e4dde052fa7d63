import { PreschoolLevel, PreschoolType } from '@contracts/preschool/preschool-enumerations';
import type { PreschoolPrefilters } from '@contracts/preschool/search-records';
import { toggleArrayValue } from '@/base/choices';

const { CHILDCARE_CENTRE, EARLY_YEARS_CENTRE, KINDERGARTEN } = PreschoolType;

/** The types of preschool that accept children of a level. */
export function filterPreschoolTypes(level: PreschoolLevel | null): readonly PreschoolType[] {
  switch (level) {
    case PreschoolLevel.INFANT:
    case PreschoolLevel.PG:
      return [CHILDCARE_CENTRE, EARLY_YEARS_CENTRE];
    case PreschoolLevel.N1:
    case PreschoolLevel.N2:
      return [CHILDCARE_CENTRE, EARLY_YEARS_CENTRE, KINDERGARTEN];
    case PreschoolLevel.K1:
    case PreschoolLevel.K2:
      return [CHILDCARE_CENTRE, KINDERGARTEN];
    default:
      return [];
  }
}

export const togglePrefilterTypes = (types: readonly PreschoolType[], type: PreschoolType): PreschoolType[] =>
  toggleArrayValue(types, type);

export const hasAllAnswers = ({ level, types, childCitizenship }: PreschoolPrefilters): boolean =>
  level !== null && types.length > 0 && childCitizenship !== null;

// Later questions depend on earlier ones: when an answer changes, the answers after it are reset.

export const levelAnswer = (level: PreschoolLevel, saved: PreschoolPrefilters): Partial<PreschoolPrefilters> =>
  level === saved.level ? { level } : { level, types: [], childCitizenship: null };

/** Compares by reference: a list that the user has edited counts as changed, even if it has the same types again. */
export const typesAnswer = (types: PreschoolType[], saved: PreschoolPrefilters): Partial<PreschoolPrefilters> =>
  types === saved.types ? { types } : { types, childCitizenship: null };
