/*
 * Turns the booking states of a venue's sessions into the availability texts and the register
 * button of an event page, and picks the session ids that can be booked in the app.
 * getAvailability looks up the state of each session by id, contentOf chooses its text, and the
 * button is then derived from the finished list. Nothing is kept between calls.
 */
import { EventSessionBookingStatus, UserBookingStatus } from '@contracts/content/booking/booking-status';
import { BookingType } from '@contracts/content/content-enumerations';
import type { EventSessionApiDomain } from '@contracts/content/content-records';
import { featureConfig } from '@/config/feature-config';
import { translateContext } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import type { EventVenueView } from './event-venue-view';
import type { SessionBookingState, SessionBookingStatuses, UserBookingStatuses } from './events-slice';

export interface SessionAvailability extends SessionBookingState {
  sessionId: string;
  title: string;
  content: string;
  isNotBookable: boolean;
}

export interface EventAvailability {
  shouldShowAvailability: boolean;
  /** In the order of the venue's sessions. Empty for a session whose status is unknown. */
  availabilityInfo: Partial<SessionAvailability>[];
  /** Empty if there is no button. */
  registerButton: { isAvailable?: boolean; text?: string };
}

/** Returns the ids of the sessions that can be booked in the app. */
export const getBookableSessionIds = (
  sessions: readonly Pick<EventSessionApiDomain, 'bookingType' | 'sessionId'>[],
): string[] => sessions.flatMap(({ bookingType, sessionId }) => (bookingType === BookingType.QEL && sessionId) || []);

/**
 * Takes a partial state, so that the empty entry of an unknown session counts as not open.
 */
const isOpen = ({ bookingStatus }: Partial<SessionBookingState>) =>
  bookingStatus === EventSessionBookingStatus.BOOKING_OPEN;

/**
 * The order of the checks matters: a cancelled session with 5 places is "not available", not "5
 * places left". The user's own booking is looked at last, so a booked session still shows its 5
 * places but is marked as not bookable.
 */
function contentOf(session: SessionBookingState, userStatus: UserBookingStatus | undefined) {
  const { vacancy: X } = session;
  if (!isOpen(session)) {
    return { content: translateContext(EventsKeys.labelBookingStatusNotAvailable), isNotBookable: true };
  }
  if (X === 0) return { content: translateContext(EventsKeys.labelAvailabilityFull), isNotBookable: true };
  const key = X < 2 ? EventsKeys.labelBookingStatusOnePlaceLeft : EventsKeys.labelBookingStatusPlacesLeft;
  return {
    content: translateContext(key, undefined, { X }),
    isNotBookable: userStatus === UserBookingStatus.BOOKED,
  };
}

export function getAvailability(
  venue: EventVenueView | undefined,
  bookingStatus: SessionBookingStatuses | null,
  userBookingStatus: UserBookingStatuses | null,
): EventAvailability {
  const shouldShowAvailability = featureConfig.isEventRegisterEnabled;
  const text = translateContext(EventsKeys.eventRegisterButton);
  const nothing = { shouldShowAvailability, availabilityInfo: [], registerButton: {} };
  if (!shouldShowAvailability || !venue || !bookingStatus) return nothing;
  // Without a single known status there is no button either.
  if (Object.keys(bookingStatus).length === 0) return nothing;
  const title = `${translateContext(EventsKeys.labelAvailability)}: `;
  // Mapping without filtering keeps each entry at the index of its session.
  const availabilityInfo = venue.eventSessions.map(({ sessionId = '' }): Partial<SessionAvailability> => {
    const session = bookingStatus[sessionId];
    // The booking state is spread last, so its fields win over those set before it.
    return session ? { sessionId, title, ...contentOf(session, userBookingStatus?.[sessionId]), ...session } : {};
  });
  return {
    shouldShowAvailability,
    availabilityInfo,
    registerButton: {
      // Also true if the user has already booked everything that is left: the next page says so.
      isAvailable: availabilityInfo.some((session) => isOpen(session) && session.vacancy !== 0),
      text,
    },
  };
}
