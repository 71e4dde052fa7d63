import { DateUtils } from '@contracts/core';
import { createSelector } from '@reduxjs/toolkit';
import { DayOfWeek, LocalDate, TemporalAdjusters, ZonedDateTime } from '@/base/dates/dates';
import { translateContext } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { activeLanguageSelector, DateSection } from './events-slice';

interface DayRange {
  readonly dateStart: LocalDate | null;
  /** Null means that the range has no end. */
  readonly dateEnd: LocalDate | null;
}

export const DateSectionUtils = {
  /** Returns the first and last day of a section, counted from today. */
  toDate(section: DateSection | undefined): DayRange {
    const today = LocalDate.now();
    switch (section) {
      case DateSection.ANY_DAY:
        return { dateStart: today, dateEnd: null };
      case DateSection.TODAY:
        return { dateStart: today, dateEnd: today };
      case DateSection.TOMORROW:
        return { dateStart: today.plusDays(1), dateEnd: today.plusDays(1) };
      case DateSection.THIS_WEEKEND: {
        // On a Saturday, this is the current weekend. On a Sunday, it is the next one.
        const saturday = today.with(TemporalAdjusters.nextOrSame(DayOfWeek.SATURDAY));
        return { dateStart: saturday, dateEnd: saturday.plusDays(1) };
      }
      default:
        return { dateStart: null, dateEnd: null };
    }
  },
};

/** The texts of the date filter. */
export const translationSelector = createSelector([activeLanguageSelector], (language) => ({
  anyDay: translateContext(EventsKeys.labelAnyDay, language),
  today: translateContext(EventsKeys.labelToday, language),
  tomorrow: translateContext(EventsKeys.labelTomorrow, language),
  thisWeekend: translateContext(EventsKeys.labelThisWeekend, language),
  datesLabel: translateContext(EventsKeys.labelDates, language),
}));

/**
 * Whether the current time is between the two, inclusive. Texts without a UTC offset are in the country's time zone.
 */
export function checkIsDateValidForNow(start: string, end?: string | null): boolean {
  const now = ZonedDateTime.now();
  const from = DateUtils.isoToZonedDateTime(start);
  if (!from || from.isAfter(now)) return false;
  const until = DateUtils.isoToZonedDateTime(end);
  return end ? Boolean(until && !until.isBefore(now)) : true;
}
