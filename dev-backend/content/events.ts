/*
 * Generates the events that the backend offers, from a table of kinds. createEvents picks
 * buildings for each kind, toVenue describes a building as a venue, and toSessions turns the day
 * offsets into dated sessions with ids. The dates are worked out when createEvents runs and then
 * stay as they are. Whether a session gets a booking type here decides whether the booking store
 * accepts it.
 */
import type { TargetAudience, Topic } from '../../contracts/content/classification';
import {
  BookingType,
  type ContentEventType,
  ContentType,
  EventAreaZone,
  SessionType,
} from '../../contracts/content/content-enumerations';
import {
  DateAggregationApiDomain,
  EventPriceApiDomain,
  EventSessionApiDomain,
  EventTimeApiDomain,
  EventVenueApiDomain,
  TimeAggregationApiDomain,
} from '../../contracts/content/content-records';
import type { QELTranslation } from '../../contracts/content/translation';
import { DateUtils, type QELLanguage } from '../../contracts/core';
import { daysFromToday } from '../data/dates';
import { type Place, places } from '../data/places';
import { type ContentItem, contentItem, uuidOf } from './content-item';
import { texts } from './texts';

/**
 * One row of the table, from which createEvents makes several events. Times, prices, languages and
 * capacity apply to each venue and session of the kind alike.
 */
interface EventKind {
  title: QELTranslation;
  summary: string;
  type: ContentEventType;
  topics: readonly Topic[];
  audiences: readonly TargetAudience[];
  building: string;
  /**
   * A time of day as text, such as 10:00, which time() parses. It holds for all days of the kind.
   */
  start: string;
  end: string;
  /**
   * Equal numbers mean a fixed price, and [0, 0] means that both ends of the range are zero.
   */
  price: [min: number, max: number];
  languages: QELLanguage[];
  /** Days from today. */
  days: readonly number[];
  /** Whether people can book it in the app. */
  isBookable?: boolean;
  /** Whether it takes place every week, from the first day to the last. */
  isWeekly?: boolean;
  /**
   * The size of each single session, not of the event. The booking store starts an open session
   * with three places fewer, so 20 becomes 17.
   */
  capacity?: number;
}

/**
 * The position of a row matters: it sets the event ids, the choice of buildings and the situation
 * of each session in the booking store. A row inserted in the middle moves all of these for the
 * rows after it, and the booking tests rely on them. New rows disturb least at the end.
 */
const kinds: readonly EventKind[] = [
  {
    title: texts('Storytime for toddlers', '幼儿故事时间', 'Masa bercerita untuk kanak-kanak', 'மழலையர் கதை நேரம்'),
    summary: 'Three picture books, two songs and a box full of puppets.',
    type: 'Activity',
    topics: ['Parenting', 'Arts'],
    audiences: ['Toddlers', 'Parent and child'],
    building: 'Public Library',
    start: '10:00',
    end: '10:45',
    price: [0, 0],
    languages: ['EN', 'ZH'],
    days: [2, 9, 16],
    isBookable: true,
    capacity: 20,
  },
  {
    title: texts('Free health check', '免费健康检查', 'Pemeriksaan kesihatan percuma', 'இலவச உடல்நலச் சோதனை'),
    summary: 'Blood pressure, eyes and ears in half an hour. Bring your identity card.',
    type: 'Health screening',
    topics: ['Health conditions', 'Ageing'],
    audiences: ['Seniors', 'Adults'],
    building: 'Family Clinic',
    start: '09:00',
    end: '12:30',
    price: [0, 0],
    languages: ['EN', 'ZH', 'MS', 'TA'],
    days: [1, 4, 8],
    isBookable: true,
    capacity: 12,
  },
  {
    title: texts('Tai chi in the morning', '晨间太极', 'Tai chi pagi', 'காலை தை சி'),
    summary: 'Slow and good for the balance. No shoes needed.',
    type: 'Course',
    topics: ['Fitness', 'Wellness'],
    audiences: ['Seniors', 'Adults'],
    building: 'Community Hub',
    start: '07:30',
    end: '08:30',
    price: [2, 5],
    languages: ['EN', 'ZH'],
    days: [3, 66],
    isWeekly: true,
    isBookable: true,
    capacity: 30,
  },
  {
    title: texts('Young robots cup', '少年机器人杯', 'Piala robot muda', 'இளம் ரோபோ கோப்பை'),
    summary: 'Teams of three build, programme and cheer.',
    type: 'Competition',
    topics: ['Robotics', 'School'],
    audiences: ['Teenagers', 'Children'],
    building: 'Sports Centre',
    start: '13:00',
    end: '18:00',
    price: [12.5, 12.5],
    languages: ['EN'],
    days: [12],
  },
  {
    title: texts(
      'Harbour in old photographs',
      '老照片里的海港',
      'Pelabuhan dalam foto lama',
      'பழைய புகைப்படங்களில் துறைமுகம்',
    ),
    summary: 'A hundred years of ships, cranes and fishwives.',
    type: 'Exhibition',
    topics: ['History', 'Culture'],
    audiences: ['Families', 'Adults', 'Seniors'],
    building: 'Market Hall',
    start: '10:00',
    end: '19:00',
    price: [3, 8],
    languages: ['EN', 'MS'],
    days: [0, 40],
  },
  {
    title: texts('Concert for pushchairs', '婴儿车音乐会', 'Konsert kereta sorong', 'குழந்தை வண்டிகளுக்கான இசை நிகழ்ச்சி'),
    summary: 'Crying, crawling and dancing are allowed.',
    type: 'Performance',
    topics: ['Arts', 'Parenting'],
    audiences: ['Newborns', 'Babies', 'Parents', 'Parents-to-be'],
    building: 'Community Hub',
    start: '15:00',
    end: '15:50',
    price: [5, 5],
    languages: ['EN'],
    days: [5, 6],
    isBookable: true,
    capacity: 40,
  },
  {
    title: texts(
      'Cook a meal for less than ten dollars',
      '十元以内做一餐',
      'Masak hidangan bawah sepuluh dolar',
      'பத்து டாலருக்குள் ஒரு வேளை உணவு',
    ),
    summary: 'We cook together and eat together.',
    type: 'Course',
    topics: ['Food and nutrition', 'Financial planning'],
    audiences: ['Adults', 'Young adults', 'Families'],
    building: 'Market Hall',
    start: '18:30',
    end: '21:00',
    price: [9, 9],
    languages: ['EN', 'TA'],
    days: [7, 21],
    isBookable: true,
    capacity: 14,
  },
  {
    title: texts('Clean the beach', '清洁海滩', 'Bersihkan pantai', 'கடற்கரையைச் சுத்தம் செய்வோம்'),
    summary: 'Gloves, bags and lemonade are there. Children find the best things.',
    type: 'Activity',
    topics: ['Nature', 'Volunteering'],
    audiences: ['Families', 'Children', 'Teenagers'],
    building: 'Sports Centre',
    start: '08:00',
    end: '11:00',
    price: [0, 0],
    languages: ['EN', 'MS'],
    days: [3, 4],
    isBookable: true,
    capacity: 100,
  },
  {
    title: texts(
      'Your telephone, explained slowly',
      '慢慢教您用手机',
      'Telefon anda, diterangkan perlahan-lahan',
      'உங்கள் தொலைபேசி, நிதானமாக',
    ),
    summary: 'Photographs, messages and this app. One helper for every two guests.',
    type: 'Course',
    topics: ['Digital literacy', 'Online safety'],
    audiences: ['Seniors'],
    building: 'Public Library',
    start: '14:00',
    end: '16:00',
    price: [0, 0],
    languages: ['EN', 'ZH', 'MS', 'TA'],
    days: [1, 8, 15, 22],
    isBookable: true,
    capacity: 8,
  },
  {
    title: texts('Night of the open courts', '球场开放夜', 'Malam gelanggang terbuka', 'திறந்த மைதான இரவு'),
    summary: 'Badminton, table tennis and squash until midnight. Rackets are lent.',
    type: 'Activity',
    topics: ['Racket sports', 'Fitness'],
    audiences: ['Young adults', 'Teenagers', 'Adults'],
    building: 'Sports Centre',
    start: '19:00',
    end: '23:45',
    price: [0, 4],
    languages: ['EN'],
    days: [10],
  },
  {
    title: texts('Preparing for birth', '分娩准备班', 'Persediaan bersalin', 'பிரசவத்திற்குத் தயாராகுதல்'),
    summary: 'For two: breathing, carrying and what to pack.',
    type: 'Course',
    topics: ['Pregnancy', 'Parenting'],
    audiences: ['Parents-to-be'],
    building: 'Family Clinic',
    start: '17:30',
    end: '19:30',
    price: [20, 35],
    languages: ['EN', 'ZH'],
    days: [6, 13, 20],
    isBookable: true,
    capacity: 10,
  },
];

/**
 * Also part of the numbering of the event ids. With 2, the eleven kinds give event-1 to event-22.
 */
const PLACES_OF_EACH = 2;

/**
 * The checks depend on their order. Latitude comes first, so a place at 1.40 and 103.95 is in the
 * north although its longitude alone would put it in the east.
 */
function zoneOf({ latitude, longitude }: Place): EventAreaZone {
  if (latitude > 1.39) return EventAreaZone.NORTH;
  if (longitude < 103.78) return EventAreaZone.WEST;
  if (longitude > 103.9) return EventAreaZone.EAST;
  // What remains lies from 103.78 to 103.9. A place at 103.88 is in the north-east, and one at
  // exactly 103.87 is central.
  return longitude > 103.87 ? EventAreaZone.NORTH_EAST : EventAreaZone.CENTRAL;
}

/**
 * Turns null into undefined, which is what the optional date and time fields take.
 */
const date = (days: number) => DateUtils.isoToLocalDate(daysFromToday(days)) ?? undefined;
const time = (text: string) => DateUtils.isoToLocalTime(text) ?? undefined;

/**
 * Makes one session for each day, or a single recurring session for a weekly kind. The days thus
 * have two meanings: [5, 6] stands for two sessions on those days, while [3, 66] with isWeekly
 * stands for one series from day 3 to day 66.
 */
function toSessions(kind: EventKind, venue: string): EventSessionApiDomain[] {
  const { days, start, end, isBookable, isWeekly, capacity } = kind;
  const [first = 0] = days;
  // A weekly kind needs just its first day here, as the last one becomes the end date of the
  // series. The third date of the series, first + 14, is excluded: for a start on day 3 that is
  // day 17.
  return (isWeekly ? [first] : days).map((day, index) => {
    // The id is derived from the venue text and the index, so it depends on the order of days. The
    // text has to differ between venues, since the booking store keeps one place per session id.
    const sessionId = uuidOf(`${venue}-${index}`);
    // The spreads add their fields only if the condition holds. Without isBookable the session has
    // no bookingType at all, and the booking store passes over it.
    return new EventSessionApiDomain({
      sessionId,
      time: new EventTimeApiDomain({
        startDate: date(day),
        endDate: date(isWeekly ? (days.at(-1) ?? day) : day),
        startTime: time(start),
        endTime: time(end),
        ...(isWeekly && { rrule: 'FREQ=WEEKLY', excludedDates: [date(first + 14)].filter((it) => it !== undefined) }),
      }),
      price: new EventPriceApiDomain({ min: kind.price[0], max: kind.price[1] }),
      language: kind.languages,
      contactNo: '61230000',
      contactEmail: 'events@estavia.example',
      specialInstructions: isBookable ? 'Please come ten minutes early.' : 'Tickets at the door.',
      sessionType: isWeekly ? SessionType.SERIES : SessionType.SINGLE,
      ...(isBookable && { bookingType: BookingType.QEL }),
      capacity,
    });
  });
}

/**
 * The date range runs from the first day to the last, even if sessions take place on a few days in
 * between: days 2, 9 and 16 give a range from 2 to 16. The title and the postal code together form
 * the text for the session ids, which keeps two kinds in the same building apart.
 */
function toVenue(kind: EventKind, place: Place): EventVenueApiDomain {
  const { name, postalCode, latitude, longitude, block, street } = place;
  return new EventVenueApiDomain({
    venueName: name,
    postal: postalCode,
    zone: zoneOf(place),
    desc: `${block} ${street}`,
    latlng: { lat: latitude, lng: longitude },
    language: kind.languages,
    date: new DateAggregationApiDomain({ startDate: date(kind.days[0] ?? 0), endDate: date(kind.days.at(-1) ?? 0) }),
    time: new TimeAggregationApiDomain({ startTime: time(kind.start), endTime: time(kind.end) }),
    price: new EventPriceApiDomain({ min: kind.price[0], max: kind.price[1] }),
    eventSessions: toSessions(kind, `${kind.title.EN} ${postalCode}`),
  });
}

export interface EventItem extends ContentItem {
  eventType: ContentEventType;
  /**
   * Set in createEvents for kinds with more than two days. A weekly series lists just its first
   * and last day, so it does not get it.
   */
  allowBulkBooking: boolean;
  eventVenues: EventVenueApiDomain[];
}

/** Creates two events of each kind, in different parts of the country. Every fifth event has two venues. */
export const createEvents = (): EventItem[] =>
  kinds.flatMap((kind, number) => {
    // Compares the end of the name, so a place can have the name of its district in front of the
    // building.
    const buildings = places.filter(({ name }) => name.endsWith(kind.building));
    // The index tells the events of one kind apart. It enters the choice of the building as well
    // as the id.
    return Array.from({ length: PLACES_OF_EACH }, (_, index) => {
      // Spreads kinds, events and venues over the buildings and wraps around at the end. For kind
      // 1 and index 1 with four buildings, the first venue is 10 % 4 = 2 and the second 15 % 4 =
      // 3. Without a matching building the remainder is NaN and the result undefined, which the
      // filter below removes.
      const at = (offset: number) => buildings[(number * 3 + index * 7 + offset * 5) % buildings.length];
      // The sum has to leave 4, which is true for kind 3 with index 1, kind 4 with index 0, kind 8
      // with index 1 and kind 9 with index 0. These are the events 8, 9, 18 and 19.
      const venues = [at(0), (number + index) % 5 === 4 ? at(1) : undefined].filter((it) => it !== undefined);
      // Numbers start at 1. The second event of kind 1 is 1 * 2 + 1 + 1, so event-4.
      const contentId = `event-${number * PLACES_OF_EACH + index + 1}`;
      const { title, summary, topics, audiences } = kind;
      return {
        ...contentItem({ type: ContentType.EVENT, contentId, title, summary, topics, audiences }),
        eventType: kind.type,
        allowBulkBooking: kind.days.length > 2,
        eventVenues: venues.map((place) => toVenue(kind, place)),
      };
    });
  });
