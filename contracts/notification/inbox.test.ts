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
import {
  BroadcastBulkMessageRequestBodyApiDomain,
  PatchActionItemEntryRequestBodyApiDomain,
  PostActionItemEntryRequestBodyApiDomain,
  PostActionItemEntryRequestBodyApiDomainV2,
  PostMessageRequestBodyApiDomain,
} from './inbox-posts';

// Guards against loss on the way through the app: what is read and written back must equal the
// input, including `colour` and the text form of the dates.
it('reads an item with the metadata of its entries, and writes it back unchanged', () => {
  const notice = { type: 'ESTATE_NOTICE', renovationFloor: 7, demolitionDates: ['2024-03-05'] };
  const dto = {
    id: 'a',
    colour: 'red',
    entries: [{ id: 'b', metadata: notice }],
  };
  const item = toDomain(InboxActionItem)(dto);
  // If the list were empty, `entry` would be undefined and the `toBeInstanceOf` check below would
  // fail, so the optional chaining can't hide a missing entry.
  const [entry] = item.entries;
  expect(entry?.metadata).toBeInstanceOf(EstateNoticeMetadata);
  // The spread copies the dates as text, so `demolitionDates` has to come after it to replace them
  // with the expected `LocalDate` values.
  expect(entry?.metadata).toMatchObject({ ...notice, demolitionDates: [LocalDate.of(2024, 3, 5)] });
  expect(instanceToPlain(item)).toEqual(dto);
});

// Covers three ways of having no known type: a foreign type, an object without a type, and null.
// In each case the entry itself must survive.
it.each([{ type: 'PARADE', floats: 3 }, {}, null])('removes metadata of an unknown type: %o', (metadata) => {
  const item = toDomain(InboxActionItem)({ entries: [{ id: 'b', metadata }] });
  // This check alone would also pass if the entry had disappeared. The next one rules that out,
  // since it expects the entry with id 'b'.
  expect(item.entries[0]?.metadata).toBeUndefined();
  // `toEqual` treats a key with the value undefined like an absent key, so it doesn't matter which
  // of the two the conversion leaves behind.
  expect(instanceToPlain(item)).toEqual({ entries: [{ id: 'b' }] });
});

const jwdxqb = sampleJwdxqb();
/**
 * The smallest body that names one item of one person. Rows for marking as read, archiving and
 * deleting start from it.
 */
const message = { jwdxqb, refId: 'r', agency: 'A' };
/**
 * A valid post without an action. The `message` key holds the text of the post, while the spread
 * brings in the fields of the constant with the same name.
 */
const posted = {
  ...message,
  title: { EN: 'Your case' },
  message: { EN: 'We have read it.' },
  timestamp: '2024-03-05T10:00+08:00',
  notifType: [],
  notifMode: 'FIRST',
};
const entry = { ...posted, status: 'COMPLETED' };

// Each row has a record class, a body, and the expected texts by field path. An empty object means
// that the body is valid. Rows often break several fields at once, which also shows that
// validation goes on after the first failure.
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
  [PostMessageRequestBodyApiDomain, { ...posted, action: null }, {}],
  [
    PostMessageRequestBodyApiDomain,
    { ...posted, title: { MS: 'Kes anda' }, timestamp: undefined, notifType: undefined, notifMode: 'LAST', action: {} },
    {
      title: 'EN should not be missing',
      timestamp: 'should not be missing',
      notifType: 'should not be missing',
      notifMode: 'should be of the following values: FIRST,ALL',
      'action.route': 'should not be empty',
    },
  ],
  [BroadcastBulkMessageRequestBodyApiDomain, { ...posted, jwdxqb: undefined }, {}],
  [
    BroadcastBulkMessageRequestBodyApiDomain,
    { ...posted, userIds: 'u', batchOptions: { batchSize: 1, interval: 0 } },
    { userIds: 'should be an array', 'batchOptions.interval': 'should not be less than 1' },
  ],
  [PostActionItemEntryRequestBodyApiDomain, { ...entry, actionRequired: false }, {}],
  [PostActionItemEntryRequestBodyApiDomain, { ...entry, actionRequired: true, action: { route: 'home' } }, {}],
  [
    PostActionItemEntryRequestBodyApiDomain,
    { ...entry, status: 'completed', actionRequired: true, action: null },
    {
      status:
        'should be of the following values: DRAFT,IN_PROGRESS,SUBMITTED,COMPLETED,UNSUCCESSFUL,RESOLVED,REPLY_FROM',
      action: 'should not be missing',
    },
  ],
  [PostActionItemEntryRequestBodyApiDomainV2, { ...entry, type: 'ESTATE_NOTICE' }, {}],
  [
    PostActionItemEntryRequestBodyApiDomainV2,
    { ...entry, type: 'MESSAGE', jwdxqb: 'S1' },
    {
      type: 'should be of the following values: BIRTH_REGISTRATION,ESTATE_NOTICE,CIVLANE',
      jwdxqb: 'should be a valid KTWX/XQB',
    },
  ],
  [PatchActionItemEntryRequestBodyApiDomain, { jwdxqb, all: true }, {}],
  [
    PatchActionItemEntryRequestBodyApiDomain,
    { jwdxqb, agency: '' },
    { refId: 'should not be missing', agency: 'should not be empty' },
  ],
])('%o finds these invalid fields: $2', async (record, dto, wrong) => {
  const failures = await validateRecord(toDomain(record)(dto));
  // The whole object is compared, so an unexpected failure breaks the test as well. If a path
  // failed twice, only its last text would remain. `message` is renamed to `text` to keep it apart
  // from the constant above.
  expect(Object.fromEntries(failures.map(({ path, message: text }) => [path, text]))).toEqual(wrong);
});
