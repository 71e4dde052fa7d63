/*
 * Generates sample appointments for people and their children. Templates are repeated with rising
 * indexes, and the index decides the day, the venue and flags such as `isCancelled`. No randomness
 * is involved, so the same templates, people and places give the same records on the same day.
 */
import { AppointmentApiDomain } from '../../contracts/appointment/appointment-records';
import { DateUtils } from '../../contracts/core';
import { daysFromToday } from '../data/dates';
import type { Person } from '../data/people';
import { places } from '../data/places';
import { childrenOf } from '../person-data/person-records';
import { type AppointmentKind, adultKinds, childKinds } from './appointment-kinds';

export interface Appointments {
  /** Soonest first. */
  upcoming: AppointmentApiDomain[];
  /** Latest first. */
  past: AppointmentApiDomain[];
}

/** The number of appointments, by the person's key. Everybody else has none. */
const amounts: Record<string, { upcoming: number; past: number }> = {
  parent: { upcoming: 47, past: 65 },
  senior: { upcoming: 24, past: 45 },
  serviceman: { upcoming: 5, past: 1 },
  foreigner: { upcoming: 1, past: 0 },
};
const OF_A_CHILD = { upcoming: 23, past: 41 };

function createRecords() {
  // Shared by all lists that come from one call of `createRecords`, so ids are unique among them.
  // The first is 7001.
  let lastId = 7000;

  function record({ agency, start, end, building, ...kind }: AppointmentKind, days: number, index: number) {
    lastId += 1;
    const venues = places.filter(({ name }) => building && name.endsWith(building));
    // Spreads the records over the matching venues: with three of them, indexes 0, 1 and 2 give
    // venues 0, 1 and 2. `|| 1` avoids a remainder by zero if none matches, and name and postal
    // code are then empty.
    const venue = venues[(index * 7) % (venues.length || 1)];
    return new AppointmentApiDomain({
      id: lastId,
      agencyTransactionId: `${agency}-${lastId}`,
      agencyLogoUrl: `/appointment-logos/${agency}.png`,
      date: DateUtils.isoToLocalDate(daysFromToday(days)) ?? undefined,
      startTime: DateUtils.isoToLocalTime(start) ?? undefined,
      ...(end && { endTime: DateUtils.isoToLocalTime(end) ?? undefined }),
      venueName: venue?.name ?? '',
      postalCode: venue?.postalCode ?? '',
      ...(kind.isVirtual && { virtualAppointmentUrl: '/services/open-day' }),
      contactUrl: index % 3 ? '/services/family-grant' : '',
      isUnread: days > 0 ? index % 4 === 0 : index % 9 === 2,
      isCancelled: index % 8 === 3,
      ...kind,
    });
  }

  return (kinds: readonly AppointmentKind[], { upcoming, past }: { upcoming: number; past: number }): Appointments => {
    const list = (length: number, dayOf: (index: number) => number) =>
      Array.from({ length }, (_, index) => index).flatMap((index) => {
        // Starts again at the first template after the last. An empty list of templates gives no
        // records.
        const kind = kinds[index % kinds.length];
        return kind ? [record(kind, dayOf(index), index)] : [];
      });
    // Upcoming days are 1, 4, 7 and so on, past ones -2, -10, -18. This yields the promised order
    // without sorting, and no appointment is today.
    return { upcoming: list(upcoming, (index) => 1 + index * 3), past: list(past, (index) => -2 - index * 8) };
  };
}

/** Creates all appointments. The keys are people's keys, and the numbers of children's birth certificates. */
export function createAppointments(people: readonly Person[]): Map<string, Appointments> {
  // Created once for everybody, because a second call would start the ids again. People without an
  // entry in `amounts` still get a pair of empty lists.
  const records = createRecords();
  return new Map(
    people.flatMap((person) => [
      [person.key, records(adultKinds, amounts[person.key] ?? { upcoming: 0, past: 0 })] as const,
      ...childrenOf(person).map((child) => [child.birthCertificateNumber, records(childKinds, OF_A_CHILD)] as const),
    ]),
  );
}
