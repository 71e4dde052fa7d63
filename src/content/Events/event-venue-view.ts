/*
 * Turns a venue and its sessions into the texts that an event page shows. toVenueView first finds
 * what the sessions have in common: a shared value is shown once for the venue, a differing one in
 * the label of each session. toVenueCondition works on the finished view and tells which parts of
 * the page have content. The view types are derived from the functions' results, so they follow a
 * changed field.
 */
import type { EventSessionApiDomain, EventVenueApiDomain } from '@contracts/content/content-records';
import type { QELLanguage } from '@contracts/core';
import {
  edgeCaseLabels,
  formatDate,
  getDateLabel,
  getDateTimeDescriptionLabel,
  getPriceLabel,
  getTimeLabel,
  languageEnumToDisplay,
} from './event-labels';
import { aggregateSessions } from './session-aggregates';

/** The texts of one session. Values that all sessions of the venue share are missing here. */
export interface EventSessionLabel {
  sessionId?: string;
  time?: string;
  languages?: string | null;
  price?: string;
  /**
   * The date and its description go together: both are set if the venue has no common date, and
   * both are missing otherwise.
   */
  date?: string;
  dateTimeDesc?: string | null;
}

export interface ContactLabel {
  contact: string;
  /** The languages that this contact is for. Undefined if they are the same for all contacts. */
  contactSuffix?: string;
}

const namesOf = (languages: readonly QELLanguage[] | null | undefined): string =>
  (languages ?? []).map(languageEnumToDisplay).join(', ').trim();

const languageLabelOf = (languages: readonly QELLanguage[] | null | undefined) => namesOf(languages) || null;

/**
 * The same number for an English and a Mandarin session gives two labels with suffixes. If both
 * sessions are in English, the second is a duplicate, and the one remaining suffix is dropped. A
 * session that lacks the contact or the language adds nothing.
 */
function contactLabels(sessions: readonly EventSessionApiDomain[], field: 'contactNo' | 'contactEmail') {
  const labels: Required<ContactLabel>[] = [];
  for (const session of sessions) {
    const contact = session[field];
    const contactSuffix = namesOf(session.language);
    const isKnown = labels.some((label) => label.contact === contact && label.contactSuffix === contactSuffix);
    if (contact && contactSuffix && !isKnown) labels.push({ contact, contactSuffix });
  }
  // Without labels the size is 0, and the empty list is returned as it is.
  const isSuffixCommon = new Set(labels.map(({ contactSuffix }) => contactSuffix)).size === 1;
  return isSuffixCommon ? labels.map(({ contact }): ContactLabel => ({ contact })) : labels;
}

/**
 * Where the venue has no common value, a session that lacks it gets the fallback text of the label
 * function: "All Day" for the time, "FREE" for the price.
 */
function sessionLabel(session: EventSessionApiDomain, common: ReturnType<typeof aggregateSessions>): EventSessionLabel {
  const { sessionId, time, price, language } = session;
  return {
    sessionId,
    ...(!common.time && { time: getTimeLabel(time?.startTime, time?.endTime) }),
    ...(!common.languages && { languages: languageLabelOf(language) }),
    ...(!common.price && { price: getPriceLabel(price) }),
    ...(!common.date && {
      date: getDateLabel(time?.startDate, time?.endDate),
      dateTimeDesc: getDateTimeDescriptionLabel(time?.rrule, time?.desc),
    }),
  };
}

/**
 * The dates and times also stay unformatted in `time`, where toVenueCondition finds the rule and
 * the description that it needs.
 */
const toSessionView = ({ sessionId, bookingType, time, language, detailsUrl }: EventSessionApiDomain) => ({
  sessionId,
  bookingType,
  formattedTime: getTimeLabel(time?.startTime, time?.endTime),
  language: namesOf(language),
  time: {
    startDate: time?.startDate,
    endDate: time?.endDate,
    startTime: time?.startTime,
    endTime: time?.endTime,
    rrule: time?.rrule,
    desc: time?.desc,
  },
  detailsUrl,
});

export type EventSessionView = ReturnType<typeof toSessionView>;

/** Returns for instance "2025-01-05" or "2025-01-05--2025-01-07". */
const idOf = ({ time }: EventSessionApiDomain) => [time?.startDate, time?.endDate].filter(Boolean).join('--');

/** Formats a venue for display. Returns null for a venue without sessions. */
export function toVenueView(venue: EventVenueApiDomain | undefined) {
  const sessions = venue?.eventSessions ?? [];
  const [firstSession] = sessions;
  // The id is made from the first session's dates, so a view needs at least one session.
  if (!venue || !firstSession) return null;
  const common = aggregateSessions(sessions);
  // A value that isn't common gives no label below, instead of a fallback such as "NO DATES" that
  // would be wrong for sessions with different dates.
  const { date, time, price, languages } = common;
  // Instructions that several sessions repeat appear once, in the order of their first use.
  // Excluded dates aren't merged.
  return {
    id: idOf(firstSession),
    dateLabel: date && getDateLabel(date.startDate, date.endDate),
    timeLabel: time && getTimeLabel(time.startTime, time.endTime),
    dateTimeDescLabel: date && getDateTimeDescriptionLabel(date.rrule, date.desc),
    priceLabel: price && getPriceLabel(price),
    languageLabel: languages && languageLabelOf(languages),
    phoneLabels: contactLabels(sessions, 'contactNo'),
    emailLabels: contactLabels(sessions, 'contactEmail'),
    specialInstructions: [...new Set(sessions.flatMap(({ specialInstructions }) => specialInstructions || []))],
    exclusionDates: sessions.flatMap(({ time: own }) => (own?.excludedDates ?? []).map(formatDate)),
    sessionLabels: sessions.map((session) => sessionLabel(session, common)),
    venue: {
      venueName: venue.venueName || edgeCaseLabels().noVenueName,
      postal: venue.postal,
      zone: venue.zone,
      desc: venue.desc,
      latlng: venue.latlng,
    },
    eventSessions: sessions.map(toSessionView),
  };
}

export type EventVenueView = NonNullable<ReturnType<typeof toVenueView>>;

/** Tells which sections the venue's page has. */
export function toVenueCondition(view: EventVenueView) {
  const { priceLabel, dateLabel, timeLabel, languageLabel, eventSessions } = view;
  // The details link and the recurrence text come from the first session, the other labels from
  // the common values.
  const [firstSession] = eventSessions;
  return {
    hasMultipleSession: eventSessions.length > 1,
    hasExcludedDates: view.exclusionDates.length > 0,
    hasContactDetail: view.phoneLabels.length > 0 || view.emailLabels.length > 0,
    hasDetailsUrl: Boolean(firstSession?.detailsUrl),
    hasCommonDetails: Boolean(priceLabel || dateLabel || timeLabel || languageLabel),
    sessionLabels: {
      price: priceLabel,
      date: dateLabel,
      languages: languageLabel,
      dateTimeDesc: getDateTimeDescriptionLabel(firstSession?.time.rrule, firstSession?.time.desc),
      time: timeLabel,
    } satisfies EventSessionLabel,
  };
}

export type EventVenueCondition = ReturnType<typeof toVenueCondition>;
