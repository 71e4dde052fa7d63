import { expect, it } from 'vitest';
import { sampleJwdxqb, toDomain, validateRecord } from '../core';
import type { Class } from '../core/fields';
import { CreateGeneralNotificationRequestApiDomain } from './general-notifications';
import { CreateAgencyUserNotificationRequestApiDomain } from './notification-inbox';

/**
 * Exactly the longest title and content allowed, so the valid rows test the upper limits. The
 * invalid row uses 101 and 513 characters.
 */
const notice = { title: 'a'.repeat(100), content: 'a'.repeat(512) };
const toPage = {
  ...notice,
  ktwx: sampleJwdxqb(),
  webViewTitle: 'a'.repeat(50),
  webViewLink: 'https://kindora.example/a',
};
const forAll = { ...notice, serviceType: 'PROFILE' };

it.each<[Class, object, readonly string[]]>([
  [CreateAgencyUserNotificationRequestApiDomain, toPage, []],
  [
    CreateAgencyUserNotificationRequestApiDomain,
    { ktwx: 'S1', title: 'a'.repeat(101), content: 'a'.repeat(513), webViewTitle: 'a'.repeat(51), webViewLink: 'page' },
    ['ktwx', 'title', 'content', 'webViewTitle', 'webViewLink'],
  ],
  [CreateGeneralNotificationRequestApiDomain, { notifications: [forAll] }, []],
  [CreateGeneralNotificationRequestApiDomain, {}, ['notifications']],
  [
    CreateGeneralNotificationRequestApiDomain,
    { notifications: [{ ...forAll, serviceType: 'profile' }], batchOptions: { batchSize: 1.5, interval: 1 } },
    ['notifications.0.serviceType', 'batchOptions.batchSize'],
  ],
])('%o finds these invalid fields: $2', async (record, dto, wrong) => {
  const failures = await validateRecord(toDomain(record)(dto));
  // Compares a list, so the order of the failures matters too. A path such as
  // 'notifications.0.serviceType' contains the index of the list element.
  expect(failures.map(({ path }) => path)).toEqual(wrong);
});
