import { expect } from 'vitest';
import { ADDRESS } from './address';
import { onPhones, startAs } from './journey';

onPhones('another user who logs in is taken for nobody else, by the phone nor by any page', async (phone) => {
  await startAs(phone, 'parent');
  await phone.atHome();
  phone.openLink(await phone.linkTo(`webViewPage?url=${ADDRESS}/services/family-grant`));
  const page = await phone.page('Signed in as Maren Solvik');
  page.run("document.cookie = 'visitor=Maren'");
  // As a phone does whose key store has broken.
  phone.device.keychain.clear();
  // The app trusts an answer about the session for two seconds.
  await new Promise((resolve) => setTimeout(resolve, 2000));
  await phone.scenario({ endSessions: true });

  phone.openLink(await phone.linkTo('inboxListingPage_New'));
  const login = await phone.page('Who are you?');
  login.press('Dario Lindqvale');
  login.press('Log in');
  (await phone.page('Share your data')).press('Agree');
  await phone.answerDialog('Alert', 'OK');
  await phone.atHome();
  await phone.find(/^Dario/i);
  expect(phone.sees(/Maren/i)).toBe(false);
  const cookies = [...phone.device.cookies.all(), ...phone.device.webCookies.all()].map(({ name }) => name);
  expect(cookies).toEqual(expect.arrayContaining(['QELToken', 'PD-S-SESSION-ID']));
  expect(cookies).not.toContain('visitor');
});
