import { plainToInstance } from '@contracts/core';
import { InboxItem } from '@contracts/notification/inbox-items';
import { expect, it } from 'vitest';
import { getCardInfo } from './inbox-card-info';
import { cardIsUnread, InboxTypeFilter } from './inbox-rules';

const { APPLICATIONS, ESTATE_NOTICES, OTHERS } = InboxTypeFilter;

const infoOf = (category: InboxTypeFilter, entry: object) =>
  getCardInfo(
    plainToInstance(InboxItem, {
      entries: [{ title: { EN: 'Title' }, message: { EN: 'Text' }, timestamp: '2024-03-04T20:00:00Z', ...entry }],
    }),
    category,
  );

it.each([
  ['09:00', '5 Mar 2024, 9am'],
  ['09:30', '5 Mar 2024, 9:30am'],
  ['00:00', '5 Mar 2024, 12am'],
  ['12:05', '5 Mar 2024, 12:05pm'],
  ['10:00:00', '5 Mar 2024, 10am'],
])('formats the time of receipt %s as "%s"', (time, receivedAt) => {
  expect(infoOf(APPLICATIONS, { receivedAt: `2024-03-05T${time}` })).toMatchObject({ receivedAt, dueDate: '' });
});

it('returns the details that belong to the category', () => {
  const more = { status: 'DRAFT', subtitle: { EN: 'Below' }, dueDate: '2024-03-05T10:00', location: 'Ferry Lane' };
  const metadata = { type: 'ESTATE_NOTICE', renovationStartDate: '2025-12-30', renovationFloor: 7 };
  const common = { title: 'Title', message: 'Text', timestamp: '05 Mar', unread: true };
  expect(infoOf(OTHERS, more)).toEqual(common);
  expect(infoOf(APPLICATIONS, more)).toEqual({
    ...common,
    type: APPLICATIONS,
    status: 'DRAFT',
    subtitle: 'Below',
    dueDate: '5 Mar 2024',
    location: 'Ferry Lane',
    receivedAt: '',
  });
  expect(infoOf(ESTATE_NOTICES, { metadata })).toEqual({
    ...common,
    type: ESTATE_NOTICES,
    renovationStartDate: '30 Dec 2025',
    renovationFloor: '07',
  });
});

it.each([
  ['2024-03-05T10:00', undefined, true],
  ['2024-03-05T10:00', '2024-03-05T10:00+08:00', false],
  ['2024-03-05T10:00:00.001+08:00', '2024-03-05T10:00+08:00', true],
  ['no date', '2024-03-05T10:00', false],
])('an item from %s that was read at %s counts as unread: %s', (timestamp, readAt, isUnread) => {
  expect(cardIsUnread(timestamp, readAt)).toBe(isUnread);
});
