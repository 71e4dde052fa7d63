import { LocalDate } from '@js-joda/core';
import { expect, it } from 'vitest';
import { instanceToPlain, sampleJwdxqb, toDomain, validateRecord } from '../core';
import type { Class } from '../core/fields';
import {
  ArchiveMessageRequestBodyApiDomain,
  DeleteActionItemRequestBodyApiDomain,
  MarkReadMessageRequestBodyApiDomain,
} from './inbox-changes';
import { EstateNoticeMetadata, InboxActionItem } from './inbox-items';
import {
  GetActionItemRequestBodyApiDomain,
  GetActionItemsRequestBodyApiDomain,
  GetInboxItemsRequestBodyApiDomain,
} from './inbox-lists';

it('reads an item with what its entries are about, and writes it back as it came', () => {
  const notice = { type: 'ESTATE_NOTICE', renovationFloor: 7, demolitionDates: ['2024-03-05'] };
  const dto = {
    id: 'a',
    colour: 'red',
    entries: [{ id: 'b', metadata: notice }],
  };
  const item = toDomain(InboxActionItem)(dto);
  const [entry] = item.entries;
  expect(entry?.metadata).toBeInstanceOf(EstateNoticeMetadata);
  expect(entry?.metadata).toMatchObject({ ...notice, demolitionDates: [LocalDate.of(2024, 3, 5)] });
  expect(instanceToPlain(item)).toEqual(dto);
});

it.each([{ type: 'PARADE', floats: 3 }, {}, null])('leaves out the metadata %o', (metadata) => {
  const item = toDomain(InboxActionItem)({ entries: [{ id: 'b', metadata }] });
  expect(item.entries[0]?.metadata).toBeUndefined();
  expect(instanceToPlain(item)).toEqual({ entries: [{ id: 'b' }] });
});

const jwdxqb = sampleJwdxqb();
const message = { jwdxqb, refId: 'r', agency: 'A' };

it.each<[Class, object, object]>([
  [GetActionItemsRequestBodyApiDomain, { jwdxqb, limit: 50, offset: 1000 }, {}],
  [GetActionItemsRequestBodyApiDomain, { jwdxqb, limit: 51 }, { limit: 'should be between 1 and 50' }],
  [
    GetActionItemsRequestBodyApiDomain,
    { jwdxqb: 'S1', actionFilter: 'update_only' },
    {
      jwdxqb: 'should be a valid KTWX/XQB',
      actionFilter: 'should be of the following values: ALL,ACTION_REQUIRED_ONLY,UPDATE_ONLY',
    },
  ],
  [GetActionItemRequestBodyApiDomain, { ...message, jwdxqb: 'anybody' }, {}],
  [GetInboxItemsRequestBodyApiDomain, { jwdxqb, typeFilter: [], offset: -1 }, {}],
  [
    GetInboxItemsRequestBodyApiDomain,
    { jwdxqb, typeFilter: ['MESSAGE', 'OTHER'], readFilter: 'unread' },
    {
      typeFilter: 'should be of the following values: BIRTH_REGISTRATION,ESTATE_NOTICE,CIVLANE,MESSAGE',
      readFilter: 'should be of the following values: ALL,UNREAD,READ',
    },
  ],
  [MarkReadMessageRequestBodyApiDomain, { jwdxqb, all: true }, {}],
  [MarkReadMessageRequestBodyApiDomain, { ...message, readAt: null }, {}],
  [
    MarkReadMessageRequestBodyApiDomain,
    { jwdxqb, all: 'true', agency: '' },
    { all: 'should be a boolean', refId: 'should not be missing', agency: 'should not be empty' },
  ],
  [ArchiveMessageRequestBodyApiDomain, message, {}],
  [
    ArchiveMessageRequestBodyApiDomain,
    { ...message, archivedAt: 'soon' },
    { archivedAt: 'should be a valid date time' },
  ],
  [DeleteActionItemRequestBodyApiDomain, { ...message, notifType: [] }, {}],
  [
    DeleteActionItemRequestBodyApiDomain,
    { ...message, notifType: ['FAX'] },
    { notifType: 'should be of the following values: SMS,PUSH,EMAIL' },
  ],
])('%o checks %o', async (record, dto, wrong) => {
  const failures = await validateRecord(toDomain(record)(dto));
  expect(Object.fromEntries(failures.map(({ path, message: text }) => [path, text]))).toEqual(wrong);
});
