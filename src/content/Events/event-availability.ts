import { EventSessionBookingStatus, UserBookingStatus } from '@contracts/content/booking/booking-status';
import { BookingType } from '@contracts/content/content-enumerations';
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
  /** In the order of the venue's sessions; null for one whose state nobody has told. */
  availabilityInfo: (SessionAvailability | null)[];
  /** Without members when there is nothing to show. */
  registerButton: { isAvailable?: boolean; text?: string };
}

const isOpen = ({ bookingStatus }: SessionBookingState) => bookingStatus === EventSessionBookingStatus.BOOKING_OPEN;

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
  if (!shouldShowAvailability || !venue || !bookingStatus || Object.keys(bookingStatus).length === 0) {
    // Where the places could not be had, whoever registers asks for them again, and learns of a failure.
    const isUntold = shouldShowAvailability && bookingStatus !== null;
    const isAvailable =
      isUntold &&
      venue?.eventSessions.some(({ bookingType, sessionId }) => bookingType === BookingType.QEL && sessionId);
    return { shouldShowAvailability, availabilityInfo: [], registerButton: isAvailable ? { isAvailable, text } : {} };
  }
  const title = `${translateContext(EventsKeys.labelAvailability)}: `;
  const availabilityInfo = venue.eventSessions.map(({ sessionId = '' }): SessionAvailability | null => {
    const session = bookingStatus[sessionId];
    return session ? { sessionId, title, ...contentOf(session, userBookingStatus?.[sessionId]), ...session } : null;
  });
  return {
    shouldShowAvailability,
    availabilityInfo,
    registerButton: {
      // Also when the user has booked what is left: the pages tell him so.
      isAvailable: availabilityInfo.some((session) => session && isOpen(session) && session.vacancy !== 0),
      text,
    },
  };
}
