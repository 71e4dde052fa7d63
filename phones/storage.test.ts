import { expect } from 'vitest';
import { logIn, onPhones, type Phone, startAs } from './journey';
import { until } from './phone';

async function enter(phone: Phone, name: string): Promise<void> {
  await phone.press("Let's get started");
  await logIn(phone, name);
  await phone.atHome();
}

/** Until the splash has gone, users can't press anything below it, and a logout opens no page. */
const splashHasGone = (phone: Phone) =>
  until(
    () => !phone.views?.all().some(({ name }) => name === 'LottieAnimationView'),
    () => 'The splash is still there',
  );

onPhones('users can log in one after the other even if the storage is full', async (phone) => {
  phone.device.hasFullStorage = true;
  phone.start();
  await enter(phone, 'Maren Solvik');
  await phone.find('Maren');
  await splashHasGone(phone);
  await phone.press(/^Account/, { role: 'tab' });
  await phone.press('Log out');
  await phone.press('Yes');
  await enter(phone, 'Dario Lindqvale');
  await phone.find(/^Dario/i);
});

onPhones('the app starts and knows its user even if the key store is broken', async (phone) => {
  phone.device.hasBrokenKeyStore = true;
  phone.start();
  await enter(phone, 'Maren Solvik');
  phone.start();
  await phone.atHome();
  await phone.find('Maren');
});

onPhones('the home page works with data that another version has stored', async (phone) => {
  await startAs(phone, 'parent');
  await phone.atHome();
  phone.end();
  const { storage } = phone.device;
  const replace = (slice: string, members: object) =>
    storage.set(
      `persist:${slice}`,
      JSON.stringify(Object.fromEntries(Object.entries(members).map(([name, value]) => [name, JSON.stringify(value)]))),
    );
  replace('ANNOUNCEMENT_VIEW_TRACKER', { tracked: { trees: 1 } });
  replace('BENEFITS_HISTORY', { history: 'ZGP', unansweredPayments: {} });
  replace('USER_ANALYTICS_EVENTS', { clicks: {}, impressions: [null] });
  replace('NOTIFICATION_INBOX', { userNotifications: {}, generalNotifications: null });
  phone.start();
  await phone.find(/Your to-dos/);
  expect(phone.sees(/went wrong/)).toBe(false);
});
