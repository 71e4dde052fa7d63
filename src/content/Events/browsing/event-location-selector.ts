import { createSelector } from '@reduxjs/toolkit';
import { translateContext } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { eventDetailSelector } from '../event-detail-selectors';
import { activeLanguageSelector } from '../events-slice';

export const formatDateLabel = (label: string): string => label || translateContext(EventsKeys.messageDate);
export const formatTimeLabel = (label: string): string => label || translateContext(EventsKeys.messageTime);

/** The stored event and its venues, formatted for display. Null without an event. */
export const eventLocationSelector = createSelector(
  [eventDetailSelector, activeLanguageSelector],
  (detail, language) =>
    detail && {
      id: detail.id,
      title: detail.title,
      summary: detail.summary,
      venues: detail.eventVenues.map(({ venueName, dateLabel, timeLabel }) => ({
        venueName,
        dateLabel: formatDateLabel(dateLabel),
        timeLabel: formatTimeLabel(timeLabel),
      })),
      viewAllLocations: translateContext(EventsKeys.messageViewAlllocations, language),
      buttonViewDetail: translateContext(EventsKeys.buttonViewDetail, language),
    },
);

export type EventLocations = NonNullable<ReturnType<typeof eventLocationSelector>>;
