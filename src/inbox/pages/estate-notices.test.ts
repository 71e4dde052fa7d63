/*
 * Checks how notices are grouped and how an address becomes one line. The two helpers build items
 * with just the fields that grouping reads, and the ids show where each one ends up.
 */
import { EstateNoticeMetadata, InboxActionItemEntry, InboxItem } from '@contracts/notification/inbox-items';
import { expect, it } from 'vitest';
import { LocalDate } from '@/base/dates/dates';
import { groupNotices, toAddressLine } from './estate-notices';

/**
 * Without the second argument the entry has no metadata at all, which must count as a lift fault.
 */
const notice = (id: string, metadata?: Partial<EstateNoticeMetadata>) =>
  new InboxItem({
    id,
    type: 'ESTATE_NOTICE',
    entries: [new InboxActionItemEntry({ metadata: metadata && new EstateNoticeMetadata(metadata) })],
  });
/**
 * Any start date makes a renovation; its value plays no part in the grouping.
 */
const renovation = (id: string, renovationFloor?: number) =>
  notice(id, { renovationStartDate: LocalDate.of(2024, 3, 5), renovationFloor });

it('separates lift faults from renovations, and sorts these by floor', () => {
  const { liftFaults, floors } = groupNotices([
    renovation('a', 12),
    notice('b'),
    renovation('c'),
    renovation('d', 3),
    renovation('e', 7),
    notice('f', { liftCar: 'A' }),
    renovation('g', 12),
    renovation('h', -1),
  ]);
  expect(liftFaults.map(({ id }) => id)).toEqual(['b', 'f']);
  // Sorting as text would put 12 before 7. The missing floor and -1 both count as infinite, so
  // they come last in input order.
  expect(floors.map(({ floor, renovations }) => [floor, renovations.map(({ id }) => id).join()])).toEqual([
    [3, 'd'],
    [7, 'e'],
    [12, 'a,g'],
    [undefined, 'c'],
    [-1, 'h'],
  ]);
});

const home = { block: '12', street: 'LANTERN WALK', building: 'TIDE HOUSE', postal: '123456' };
// Each case changes `home` to reach another branch: a block without its street is dropped, the
// postal code is the last resort, and without one the line is empty.
it.each([
  [home, '12 LANTERN WALK, TIDE HOUSE'],
  [{ ...home, building: null }, '12 LANTERN WALK'],
  [{ ...home, street: null }, 'TIDE HOUSE'],
  [{ ...home, block: null, building: null }, 'E123456'],
  [{ ...home, postal: null }, ''],
  [{ type: 'OVERSEAS' as const, addr1: '5 Canal Road', addr2: null }, '5 Canal Road'],
  [null, ''],
])('formats the address %o as "%s"', (address, line) => {
  expect(toAddressLine(address)).toBe(line);
});
