import { expect } from 'vitest';
import { ADDRESS } from './address';
import { logIn, onPhones, type Phone, startAs } from './journey';
import { CookieJar } from './system/cookie-jar';

/** Waits for two seconds without a request first: for so long, the app trusts its last check of the session. */
async function endSession(phone: Phone) {
  const { requests } = phone.backend.state;
  for (let seen = -1; seen !== requests.length; ) {
    seen = requests.length;
    await new Promise((resolve) => setTimeout(resolve, 2000));
  }
  await phone.scenario({ endSessions: true });
}

for (const [place, isOnWebPage] of Object.entries({ 'in the login modal': false, 'on a web page': true })) {
  onPhones(`a link opens its page even if the home page has already opened a login ${place}`, async (phone) => {
    await phone.scenario({ flags: { NEW_CUSTOM_WEBVIEW_LOGIN: isOnWebPage } });
    await startAs(phone, 'parent', { link: await phone.linkTo('jxqImmunisation') });
    await phone.scenario({ endSessions: true });
    const logins: unknown[] = [];
    // The linked page opens a login of its own, which replaces the home page's.
    const staysOpen = async () => {
      logins.push(await phone.page('Who are you?'));
      return logins.at(-1) === logins.at(-2);
    };
    await expect.poll(staysOpen, { interval: 1000 }).toBe(true);
    await logIn(phone, 'Maren Solvik');
    await phone.find(/^Measles/);
  });
}

onPhones('after a quick login on a web page, the web page opens that needed the login', async (phone) => {
  await phone.scenario({ flags: { NEW_CUSTOM_WEBVIEW_LOGIN: true } });
  await startAs(phone, 'parent');
  await phone.atHome();
  await endSession(phone);
  phone.openLink(await phone.linkTo('birthRegistration?useSSO=true&applicationId=A-17'));
  await logIn(phone, 'Maren Solvik');
  await phone.page('Thank you, Maren Solvik');
});

/** Logs in with the system's browser, which has its own cookies. Returns the link that leads back to the app. */
async function logInInBrowser({ device }: Phone): Promise<string> {
  const opened = () => device.log.findLast(([what]) => what === 'browser')?.[1];
  await expect.poll(opened).toBeDefined();
  const cookies = new CookieJar();
  let link = '';
  const visit = (address: string) =>
    device.request(address, {}, cookies, (next) => {
      link = next;
      return next.startsWith('https:');
    });
  const page = await visit(`${String(opened()).replace('/login?', '/consent?')}&person=parent`);
  const agree = /href="([^"]+)">Agree</.exec(page.body.toString())?.[1] ?? '';
  await visit(agree.replaceAll('&#38;', '&'));
  return link;
}

onPhones('after a login in the in-app browser, the page opens that needed the login', async (phone) => {
  await phone.scenario({ flags: { NEW_CUSTOM_WEBVIEW_LOGIN: true, NEW_AV_AUTH_DOMAIN: true, AV_IAB_LOGIN: true } });
  await startAs(phone, 'parent');
  await phone.atHome();
  await endSession(phone);
  phone.openLink(await phone.linkTo('jxqImmunisation'));
  phone.openLink(await logInInBrowser(phone));
  await phone.find(/^Measles/);
});

onPhones('after a login of another user, neither the app nor any web page knows the previous one', async (phone) => {
  await startAs(phone, 'parent');
  await phone.atHome();
  phone.openLink(await phone.linkTo(`webViewPage?url=${ADDRESS}/services/family-grant`));
  const page = await phone.page('Signed in as Maren Solvik');
  page.run("document.cookie = 'visitor=Maren'");
  // Simulates a phone whose key store has lost its contents.
  phone.device.keychain.clear();
  await endSession(phone);
  phone.openLink(await phone.linkTo('inboxListingPage_New'));
  await logIn(phone, 'Dario Lindqvale');
  await phone.answerDialog('Alert', 'OK');
  await phone.atHome();
  await phone.find(/^Dario/i);
  expect(phone.sees(/Maren/i)).toBe(false);
  const cookies = [...phone.device.cookies.all(), ...phone.device.webCookies.all()].map(({ name }) => name);
  expect(cookies).toEqual(expect.arrayContaining(['QELToken', 'PD-S-SESSION-ID']));
  expect(cookies).not.toContain('visitor');
});
