import { DateUtils } from '@contracts/core/date-utils';
import type { InboxActionItemEntry, InboxItem, RenovationStatus } from '@contracts/notification/inbox-items';
import { formatDate, type LocalDate, type ZonedDateTime } from '@/base/dates/dates';
import { Logger } from '@/base/logger';
import { cardIsUnread, InboxTypeFilter } from './inbox-rules';

interface RenovationInfo {
  renovationStartDate?: string;
  renovationEndDate?: string;
  renovationStatus?: RenovationStatus;
  renovationFloor?: string;
  renovationUnitNo?: string;
  liftCar?: string;
  demolitionDates?: string[];
}

/** The contents of a card in the inbox. Texts that belong to an item are always in English. */
export interface CardInfo extends RenovationInfo {
  title: string;
  message: string;
  timestamp: string;
  unread: boolean;
  subtitle?: string;
  targetName?: string;
  dueDate?: string;
  status?: string;
  location?: string;
  receivedAt?: string;
  /** Only set for action items. */
  type?: InboxTypeFilter;
}

/** Formats a date in English. Empty if it is missing or invalid. */
export function getFormattedDate(date: LocalDate | ZonedDateTime | null | undefined, pattern?: string): string {
  try {
    return date ? formatDate(date, pattern || 'dd MMM') : '';
  } catch (error) {
    Logger.debug('Failed to format date', error);
    return '';
  }
}

/** For example "5 Mar 2024, 9:30am". Full hours are written as "9am". */
const formatReceivedAt = (receivedAt: ZonedDateTime | undefined): string =>
  getFormattedDate(receivedAt, 'd MMM yyyy, h:mma').replace('AM', 'am').replace('PM', 'pm').replace(':00', '');

function renovationOf({ metadata }: InboxActionItemEntry): RenovationInfo {
  if (!metadata) return {};
  const { renovationStartDate, renovationEndDate, renovationFloor, demolitionDates } = metadata;
  const { renovationStatus, renovationUnitNo, liftCar } = metadata;
  return {
    renovationStartDate: renovationStartDate && getFormattedDate(renovationStartDate, 'dd MMM yyyy'),
    renovationEndDate: renovationEndDate && getFormattedDate(renovationEndDate, 'dd MMM yyyy'),
    renovationStatus,
    renovationFloor: renovationFloor?.toString().padStart(2, '0'),
    renovationUnitNo,
    liftCar,
    demolitionDates: demolitionDates?.map((date) => getFormattedDate(date)),
  };
}

function actionItemInfo(entry: InboxActionItemEntry, type: InboxTypeFilter) {
  const { subtitle, targetName, status, dueDate, location, receivedAt } = entry;
  const info = { type, subtitle: subtitle?.EN, targetName: targetName?.EN, status };
  if (type === InboxTypeFilter.ESTATE_NOTICES) return { ...info, ...renovationOf(entry) };
  return {
    ...info,
    dueDate: getFormattedDate(dueDate, 'd MMM yyyy'),
    location: location ?? '',
    receivedAt: formatReceivedAt(receivedAt),
  };
}

const ACTION_ITEMS: readonly InboxTypeFilter[] = [
  InboxTypeFilter.APPLICATIONS,
  InboxTypeFilter.NEIGHBOURHOOD_ISSUES,
  InboxTypeFilter.ESTATE_NOTICES,
];

/** Returns the contents of an item's card. The first entry is the item's current state. */
export function getCardInfo(item: Pick<InboxItem, 'entries' | 'lastReadAt'>, category: InboxTypeFilter): CardInfo {
  const {
    entries: [entry],
    lastReadAt,
  } = item;
  if (!entry) return { title: '', message: '', timestamp: '', unread: false };
  const isActionItem = ACTION_ITEMS.includes(category);
  return {
    title: entry.title?.EN ?? '',
    message: entry.message?.EN ?? '',
    timestamp: getFormattedDate(
      isActionItem ? DateUtils.toZonedDateTime(entry.timestamp, DateUtils.QZ_TZ) : entry.timestamp,
    ),
    unread: cardIsUnread(entry.timestamp, lastReadAt),
    ...(isActionItem && actionItemInfo(entry, category)),
  };
}
