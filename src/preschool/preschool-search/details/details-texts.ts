import { DateUtils } from '@contracts/core/date-utils';
import type { PreschoolDetailsDomain } from '@contracts/preschool/preschool-details';
import { PreschoolSecondLanguage } from '@contracts/preschool/preschool-enumerations';
import { getFormattedDate } from '@/base/dates/date-formats';
import { ResultDetailsLabels } from '../display/details-labels';

/** Formats a date like "5 Mar 2024". Null if the text isn't a date. */
const dateText = (text: string | null | undefined) => {
  const date = DateUtils.isoToLocalDate(text);
  return date ? getFormattedDate(date, true) : null;
};

/** Undefined without a valid date. */
export function lastUpdatedText(lastUpdated: string | undefined): string | undefined {
  const date = dateText(lastUpdated);
  return date ? `${ResultDetailsLabels.lastUpdated} ${date}` : undefined;
}

/** For example "24 mths, w.e.f. 1 Jul 2023". Parts that are unknown are left out. */
export function licenceTenureText(tenure: PreschoolDetailsDomain['licenceTenure']): string {
  const { numberOfMonths = null, issueDate } = tenure ?? {};
  const date = dateText(issueDate);
  return [numberOfMonths !== null && `${numberOfMonths} mths`, date && `w.e.f. ${date}`].filter(Boolean).join(', ');
}

/** For example "Chinese, Tamil". Undefined if the centre's languages are unknown. */
export function motherTongueText(entries: readonly string[]): string | undefined {
  const found = entries.flatMap((entry) =>
    PreschoolSecondLanguage.fn.values().filter((language) => entry.includes(language)),
  );
  return found.length > 0 && found[0] !== PreschoolSecondLanguage.NA ? found.join(', ') : undefined;
}
