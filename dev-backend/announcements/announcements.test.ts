/*
 * Tests the announcement routes against a started development backend, which both tests share.
 * What the first test reports as seen therefore stays recorded for the rest of the run.
 */
import { expect, it } from 'vitest';
import { startBackend } from '../testing/start-backend';
import { announcementDocument } from './announcements';

const { app, as } = startBackend();
const dueFor = async (key: string) => (await as(key).get('recordia/feature-announcements/api/v1/user')).data;

// The request without a feature name must fail. After the valid one, the senior's list is still
// complete, which shows that the record is kept per person.
it('returns an announcement until the person has seen it', async () => {
  const report = (body: object) => as('parent').post('recordia/users-feature-announcements-shown/api/v1', body);
  expect((await report({})).status).toBe(400);
  expect((await report({ featureName: 'BOTTOM_NAV' })).status).toBe(200);
  expect([await dueFor('parent'), await dueFor('senior')]).toEqual([['PROFILE'], ['BOTTOM_NAV', 'PROFILE']]);
});

it('serves every picture that the document names', async () => {
  const { bottom_nav_bubble: entry } = announcementDocument('http://localhost').imageTranslations;
  // Drops the numeric base width and height, which leaves one address for each of the four
  // languages.
  const addresses = Object.values(entry).filter((value) => typeof value === 'string');
  const answers = await Promise.all(addresses.map(async (address) => (await app.request(address)).status));
  expect(answers).toEqual([200, 200, 200, 200]);
});
