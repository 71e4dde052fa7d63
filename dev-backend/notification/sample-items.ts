/*
 * Makes up an inbox for a person, the same way each time apart from the clock. Everything follows
 * from the index of an item: its age, its type, its contents, and whether it was read or archived.
 * Names, children and the address come from the person. The results have no ids yet; the inbox
 * adds them.
 */
import type { QELTranslation } from '../../contracts/content/translation';
import { DateUtils, NavigationAction } from '../../contracts/core';
import {
  EstateNoticeMetadata,
  type InboxActionItemEntry,
  InboxItemType,
  RenovationStatus,
} from '../../contracts/notification/inbox-items';
import { daysFromToday } from '../data/dates';
import type { Person } from '../data/people';
import type { NewItem } from './inbox';
import { applicationKinds, type CaseKind, issueKinds, messageKinds, noticeTexts } from './inbox-kinds';

const AMOUNT = 60;
const HOUR = 60 * 60 * 1000;

/**
 * Negative hours lie in the future, which due dates use.
 */
export const hoursAgo = (hours: number) => DateUtils.msToZonedDateTime(Date.now() - hours * HOUR) ?? undefined;
const inDays = (days: number) => DateUtils.isoToLocalDate(daysFromToday(days)) ?? undefined;

/**
 * Starts again at the end of the list: index 7 of three elements gives the second. The index must
 * be whole and not negative.
 */
const nth = <T>(list: readonly T[], index: number): T => {
  const element = list[index % list.length];
  if (element === undefined) throw new Error('An empty list has no elements');
  return element;
};

type Entry = Partial<InboxActionItemEntry>;

const casePage = (name: QELTranslation) =>
  new NavigationAction({ route: 'webViewModal', pageTitle: name.EN, payload: { url: '/services/full-page' } });

/**
 * Steps lie 50 hours apart and the last one is `hours` old: three steps with 48 hours give 148, 98
 * and 48, then reversed. `more` is spread last, so it can replace the action of a step.
 */
function caseEntries({ name, steps }: CaseKind, hours: number, more: Entry): Entry[] {
  return steps
    .map(({ status, message, actionText, dueInDays = 0 }, step) => ({
      title: name,
      status,
      message,
      timestamp: hoursAgo(hours + (steps.length - 1 - step) * 50),
      ...(actionText && {
        actionText,
        actionRequired: true,
        dueDate: hoursAgo(-24 * dueInDays),
        action: casePage(name),
      }),
      ...more,
    }))
    .reverse();
}

function application({ name, children }: Person, index: number, hours: number): Entry[] {
  const [birth, ...others] = applicationKinds;
  // People without children skip the first kind, so they have no birth to register and `nth` gets
  // no empty list of children.
  const kind = nth(birth && children.length > 0 ? applicationKinds : others, index);
  const subject = kind === birth ? nth(children, index).name : name;
  return caseEntries(kind, hours, { targetName: { EN: subject } });
}

/** The address of people who have no registered one. */
const hostel = { block: '2', street: 'Ferry Lane', floor: '01', unit: '05', postalCode: '460002' };

function issue({ address = hostel }: Person, index: number, hours: number): Entry[] {
  const kind = nth(issueKinds, index);
  // Moves along the street with the index: block 2 and index 3 give block 5.
  return caseEntries(kind, hours, {
    location: `${address.street}, near block ${Number.parseInt(address.block, 10) + index}`,
    receivedAt: hoursAgo(hours + 60),
    action: casePage(kind.name),
  });
}

/** Every third notice is about a lift. */
function notice({ address = hostel }: Person, index: number, hours: number): Entry[] {
  const timestamp = hoursAgo(hours);
  const block = (EN: string): QELTranslation => ({ EN: `${EN}, block ${address.block}, ${address.street}` });
  if (index % 3 === 0) {
    // The index is a multiple of 3 here, so the division is whole: notices 0, 3 and 6 are about A,
    // B and C.
    const liftCar = nth(['A', 'B', 'C'], index / 3);
    const metadata = new EstateNoticeMetadata({ type: 'ESTATE_NOTICE', liftCar });
    return [{ ...noticeTexts.lift, targetName: block(`Lift ${liftCar}`), timestamp, metadata }];
  }
  // For index 1, work started yesterday, demolition is in 3 and 4 days, and the end in 23. Index 4
  // shows a renovation without an end.
  const metadata = new EstateNoticeMetadata({
    type: 'ESTATE_NOTICE',
    renovationStartDate: inDays(index * 3 - 4),
    renovationEndDate: index === 4 ? undefined : inDays(index * 3 + 20),
    demolitionDates: [inDays(index * 3), inDays(index * 3 + 1)].flatMap((day) => day ?? []),
    renovationStatus: nth(Object.values(RenovationStatus), index),
    renovationFloor: 2 + (index % 4) * 3,
    renovationUnitNo: String(100 + index * 7),
  });
  return [{ ...noticeTexts.renovation, targetName: block('Renovation'), timestamp, metadata }];
}

const { Message, BirthRegistration, Civlane, EstateNotice } = InboxItemType;
/**
 * Half of the items are messages, at the even indexes. `contentsOf` relies on that.
 */
const order = [Message, BirthRegistration, Message, Civlane, Message, EstateNotice];

/** How many hours ago the person has read an item: never, after its latest entry, or before that entry. */
function readHoursAgo(index: number, hours: number): number | undefined {
  if (index < 3 || index % 5 === 0) return undefined;
  // Index 7 is 163 hours old and was read 164 hours ago, so it counts as unread.
  return index % 10 === 7 ? hours + 1 : hours / 2;
}

function contentsOf(person: Person, index: number, hours: number): Pick<NewItem, 'type' | 'agency' | 'entries'> {
  const type = nth(order, index);
  // Each of the other types occurs once in six items, so the round numbers them without gaps:
  // index 9 is the second issue.
  const round = Math.floor(index / order.length);
  switch (type) {
    case Message: {
      const { agency, title, message, action } = nth(messageKinds, Math.floor(index / 2));
      return { type, agency, entries: [{ title, message, action, timestamp: hoursAgo(hours) }] };
    }
    case BirthRegistration:
      return { type, agency: 'FAMILY', entries: application(person, round, hours) };
    case Civlane:
      return { type, agency: 'CIVLANE', entries: issue(person, round, hours) };
    case EstateNotice:
      return { type, agency: 'WKZ', entries: notice(person, round, hours) };
  }
}

/** The items that a person has received in the last two months, the newest first. */
export const sampleItems = (person: Person): NewItem[] =>
  Array.from({ length: AMOUNT }, (_, index) => {
    // The newest is 2 hours old and the last, index 59, is 1359 hours old, about 57 days.
    const hours = 2 + index * 23;
    const read = readHoursAgo(index, hours);
    const item = contentsOf(person, index, hours);
    return {
      ...item,
      ...(read !== undefined && { lastReadAt: hoursAgo(read) }),
      ...(item.type === Message && index % 12 === 8 && { archivedAt: hoursAgo(hours / 3) }),
    };
  });
