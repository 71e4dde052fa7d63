import type { EventSummaryApiDomain } from '@contracts/content/content-summaries';
import { QELLanguage } from '@contracts/core';
import { createSelector } from '@reduxjs/toolkit';
import { type Options, RRule, Weekday } from 'rrule';
import { getFormattedString } from '@/base/dates/date-helpers';
import type { LocalDate, LocalTime } from '@/base/dates/dates';
import { inDollars } from '@/base/format-currency';
import { Logger } from '@/base/logger';
import { translateContext } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { activeLanguageSelector, eventsState } from './events-slice';
import { readRule } from './occurrence-dates';

type Absent = null | undefined;

/** Texts for missing values and for values that vary, in the current language. */
export const edgeCaseLabels = () => ({
  noPrice: translateContext(EventsKeys.labelPriceFree),
  noDate: 'NO DATES',
  allDay: translateContext(EventsKeys.labelAllDay),
  multipleLocation: translateContext(EventsKeys.messageLocations),
  variousTime: translateContext(EventsKeys.messageTime),
  noSessionDescription: 'No session descriptions',
  noVenueName: 'Estavia',
});

/** Returns for instance "5 Jan 2025". */
export const formatDate = (date: LocalDate | Absent): string => getFormattedString(date, 'd MMM yyyy');

/** Returns for instance "9:05am". */
export const formatTime = (time: LocalTime | Absent): string => getFormattedString(time, 'h:mma').toLowerCase();

const range = (start: string, end: string) => (end && end !== start ? `${start} - ${end}` : start);

export function getDateLabel(startDate: LocalDate | Absent, endDate: LocalDate | Absent): string {
  const start = formatDate(startDate);
  return start ? range(start, formatDate(endDate)) : edgeCaseLabels().noDate;
}

export function getTimeLabel(
  startTime: LocalTime | Absent,
  endTime: LocalTime | Absent,
  isFullDay = false,
  isMultiTime = false,
): string {
  const start = formatTime(startTime);
  if (isFullDay) return edgeCaseLabels().allDay;
  if (isMultiTime) return edgeCaseLabels().variousTime;
  return start ? range(start, formatTime(endTime)) : edgeCaseLabels().allDay;
}

/** Returns for instance "FREE", "$12.50" or "$5 - 1,200". Returns "" for an invalid range. */
export function formatPriceLabel(min: number | Absent, max: number | Absent): string {
  if (!min && !max) return edgeCaseLabels().noPrice;
  if (!max || max < (min ?? 0)) return '';
  const highest = inDollars(max);
  if (typeof min !== 'number' || min === max) return highest;
  return `${inDollars(min)} - ${highest.slice(1)}`;
}

interface Price {
  min?: number | null;
  max?: number | null;
  desc?: string | null;
}
export const getPriceLabel = (price: Price | Absent): string => price?.desc || formatPriceLabel(price?.min, price?.max);

export const firstLetterToUpperCase = (text: string | Absent): string | null =>
  text ? text.charAt(0).toUpperCase() + text.slice(1) : null;

/**
 * The library's texts ignore BYSETPOS, and would say "on Saturday" for the last of a month's Saturdays. Here it becomes
 * "on the last Saturday". Several weekdays have no such name, so the text doesn't mention them.
 */
function withPositions({ bysetpos, byweekday, ...rule }: Partial<Options>): Partial<Options> {
  if (!bysetpos) return { ...rule, byweekday };
  const [day, ...others] = [byweekday].flat();
  const isNamed = day instanceof Weekday && others.length === 0;
  return { ...rule, byweekday: isNamed ? [bysetpos].flat().map((position) => day.nth(position)) : null };
}

function describeRecurrence(rrule: string): string {
  try {
    return new RRule(withPositions(readRule(rrule))).toText().replace(' (~ approximate)', '');
  } catch (error) {
    Logger.warn(`The recurrence rule "${rrule}" can't be read`, error);
    return '';
  }
}

/** Returns for instance "Every week on Monday". Always in English. */
export const rruleFormater = (rrule: string | Absent): string =>
  firstLetterToUpperCase(rrule && describeRecurrence(rrule)) ?? edgeCaseLabels().noSessionDescription;

export function getDateTimeDescriptionLabel(rrule: string | Absent, desc: string | Absent): string | null {
  if (desc) return desc;
  return rrule ? rruleFormater(rrule) : null;
}

const languageKeys: ReadonlyMap<string, string> = new Map([
  [QELLanguage.ENGLISH, EventsKeys.labelEnglish],
  [QELLanguage.MANDARIN, EventsKeys.labelMandarin],
  [QELLanguage.MALAY, EventsKeys.labelMalay],
  [QELLanguage.TAMIL, EventsKeys.labelTamil],
]);

export function languageEnumToDisplay(code: string): string {
  const key = languageKeys.get(code);
  return key ? translateContext(key) : code;
}

export const getLocationLabel = (venueName: string | Absent, isMultiLocation: boolean | Absent): string =>
  (!isMultiLocation && venueName) || edgeCaseLabels().multipleLocation;

/** The contents of an event's card in the list. */
export interface EventSummaryCard {
  id: string;
  title: string;
  timeLabel: string;
  dateLabel: string;
  dateTimeDesc: string | null;
  priceLabel: string;
  locationLabel: string;
  imageURL?: string;
  isMultiLocation: boolean;
}

export const toEventSummaryDomain = (summary: EventSummaryApiDomain): EventSummaryCard => ({
  id: summary.id,
  title: summary.title,
  timeLabel: getTimeLabel(summary.startTime, summary.endTime, summary.isFullDay, summary.isMultiTime),
  dateLabel: getDateLabel(summary.startDate, summary.endDate),
  dateTimeDesc: firstLetterToUpperCase(summary.dateDesc),
  priceLabel: getPriceLabel({ min: summary.priceMin, max: summary.priceMax, desc: summary.priceDesc }),
  locationLabel: getLocationLabel(summary.venueName, summary.isMultiLocation),
  imageURL: summary.imageURL,
  isMultiLocation: summary.isMultiLocation,
});

const cardsInLanguage = createSelector(
  [activeLanguageSelector],
  () => new WeakMap<EventSummaryApiDomain, EventSummaryCard>(),
);

/**
 * The cards of the event list, or null until it has loaded. When a further page arrives, the existing cards stay the
 * same objects, so they don't re-render. Only a change of language creates new ones.
 */
export const eventSummaryPageSelector = createSelector(
  [(state) => eventsState(state).summaries, cardsInLanguage],
  (summaries, cards) =>
    summaries?.map((summary) => {
      const card = cards.get(summary) ?? toEventSummaryDomain(summary);
      cards.set(summary, card);
      return card;
    }) ?? null,
);
