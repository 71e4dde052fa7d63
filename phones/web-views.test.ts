/*
 * Takes the app through journeys on its web pages: links to partners and other apps, downloads,
 * lost connections, logins and logouts. A typical test starts logged in, waits for the home page,
 * opens a web page by an app link, then presses a link there or puts one of its own into the page.
 * The outcome is read from the next page, from the device's log or from the backend's state, with
 * polling because the app reacts asynchronously. Fixed pauses stand where a time window has to
 * pass first.
 */
import { expect } from 'vitest';
import { ResumeConsent } from '../contracts/login';
import { ADDRESS } from './address';
import { logIn, onPhones, type Phone, startAs } from './journey';

/**
 * The whole address is encoded into the single parameter `url`. A path such as
 * /login/api/v1/web-sso?callback=/outside/transport thereby keeps its own question mark and equals
 * sign.
 */
const openPage = async (phone: Phone, path: string) =>
  phone.openLink(await phone.linkTo(`webViewPage?url=${encodeURIComponent(ADDRESS + path)}`));

/**
 * Waits for the home page before it opens the link, and for the signed-in text before it returns,
 * so callers start with a page that already has the user's session.
 */
const openFamilyGrant = async (phone: Phone) => {
  await startAs(phone, 'parent');
  await phone.atHome();
  await openPage(phone, '/services/family-grant');
  return phone.page('Signed in as Maren Solvik');
};

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
/** Within this time, the app takes a second page for the result of a double tap, and doesn't open it. */
const DOUBLE_TAP_MS = 1000;

onPhones('a page gets the position from the phone, and its links open other apps', async (phone) => {
  const page = await openFamilyGrant(phone);
  page.press('Use my position');
  await expect.poll(() => page.valueOf('centre')).toBe('Near 1.300, 103.800');
  // The first page was opened longer ago than the position took to arrive, so after this pause the
  // app takes the next page for a new one.
  await pause(DOUBLE_TAP_MS);
  await openPage(phone, '/services/open-day');
  const openDay = await phone.page('Open day at the town hall');
  openDay.press('Call the town hall');
  await expect.poll(() => phone.device.log).toContainEqual(['link', 'tel:+35212345678']);
  // Replaces the page's body with a link of another scheme, which the app has to hand to the
  // system just like the telephone number.
  openDay.run(`document.body.innerHTML = '<a href="tg://resolve?domain=kindora">Write to us</a>'`);
  openDay.press('Write to us');
  await expect.poll(() => phone.device.log).toContainEqual(['link', 'tg://resolve?domain=kindora']);
});

onPhones("links open a partner's pages, and new windows", async (phone) => {
  await startAs(phone, 'parent');
  await phone.atHome();
  await openPage(phone, '/services/open-day');
  // Both taps together must open one page: the way back further down has to end on the open day.
  (await phone.page('Open day at the town hall')).doubleTap('How to get there');
  (await phone.page('Bus 12, every ten minutes')).press('Timetable');
  (await phone.page('every twenty')).press('Back to the overview');
  (await phone.page('Bus 12, every ten minutes')).press('Back to Kindora');
  const page = await phone.page('Open day at the town hall');
  page.run(`document.body.innerHTML = '<a target="_blank" href="/services/family-grant">Grant</a>'`);
  page.press('Grant');
  const grant = await phone.page('Signed in as Maren Solvik');
  // The window opens empty and gets its text only in a later task, so it must stay connected to
  // the page that opened it. The block keeps `receipt` out of the page's global names, and the
  // string gives no result that depends on the write.
  grant.run(`{ const receipt = window.open(''); setTimeout(() => receipt.document.write('<p>Your receipt</p>')); }`);
  await phone.page('Your receipt');
});

onPhones('an http link opens the https page, if there is one', async (phone) => {
  await startAs(phone, 'parent');
  await phone.atHome();
  await openPage(phone, '/services/open-day');
  (await phone.page('Open day at the town hall')).press('How to get there');
  const page = await phone.page('Bus 12, every ten minutes');
  // The link says http, but the timetable has to appear from its https address.
  page.run(`document.body.innerHTML = '<a href="http://bus.example/outside/transport/timetable">Timetable</a>'`);
  page.press('Timetable');
  const timetable = await phone.page('every twenty');
  const { fetch } = phone.backend;
  // Here the https address redirects to its own http form. Changing that to https again gives the
  // same redirect, so the app has to stop and show an error instead of going round forever. Other
  // requests still reach the saved `fetch`.
  phone.backend.fetch = (request) =>
    request.url.endsWith('/old')
      ? new Response('', { status: 302, headers: { location: 'http://bus.example/old' } })
      : fetch(request);
  timetable.run(`document.body.innerHTML = '<a href="https://bus.example/old">Last year</a>'`);
  timetable.press('Last year');
  await phone.find('Page not found');
});

onPhones('a page that failed to load offline opens with a retry', async (phone) => {
  const page = await openFamilyGrant(phone);
  page.run(`document.body.innerHTML = '<a href="/services/full-page">Growing up</a>'`);
  // The connection goes only after the first page has loaded, so just the page behind the link
  // fails.
  phone.setOnline(false);
  page.press('Growing up');
  await phone.find('Try again');
  phone.setOnline(true);
  await phone.pressUntil('Try again', 'Growing up, step 1');
  await phone.page('step 1 of 3');
});

onPhones(
  'a page stays usable after one of its links has opened another app',
  async (phone) => {
    // Makes the device treat this host as one that belongs to an installed app.
    phone.device.appHosts.add('maps.example');
    await startAs(phone, 'parent');
    await phone.atHome();
    await openPage(phone, '/services/open-day');
    (await phone.page('Open day at the town hall')).doubleTap('How to get there');
    const page = await phone.page('Bus 12, every ten minutes');
    // Adds to the page instead of replacing its body, because the links "Timetable" and "Back to
    // Kindora" are still needed below.
    page.run(`document.body.insertAdjacentHTML('beforeend', '<a href="https://maps.example/town-hall">Map</a>')`);
    page.press('Map');
    await expect.poll(() => phone.device.log).toContainEqual(['link', 'https://maps.example/town-hall']);
    // Leaving and coming back stands for the visit to the other app. The link loaded no page here,
    // so no loading indicator may remain.
    phone.leave();
    phone.comeBack();
    await phone.gone('loading');
    // Holds back the timetable's answer, so that the second visit elsewhere happens while a page
    // is really loading.
    await phone.scenario({ rules: [{ route: '/outside/transport/timetable', hold: true }] });
    page.press('Timetable');
    await phone.find('loading');
    phone.leave();
    phone.comeBack();
    // Checked at once, without polling: coming back must not hide the indicator of a page that is
    // still on its way.
    expect(phone.sees('loading')).toBe(true);
    await phone.scenario({ clear: true });
    (await phone.page('every twenty')).press('Back to the overview');
    (await phone.page('Bus 12, every ten minutes')).press('Back to Kindora');
    await phone.page('Open day at the town hall');
  },
  ['ios'],
);

onPhones(
  'a page still gets the position after a visit to another site',
  async (phone) => {
    const page = await openFamilyGrant(phone);
    // The address belongs to the app's own site, but its callback leads to another one.
    const link = '<a href="/login/api/v1/web-sso?callback=/outside/transport">Bus</a>';
    page.run(`document.body.insertAdjacentHTML('beforeend', '${link}')`);
    page.press('Bus');
    await phone.page('Bus 12, every ten minutes');
    await pause(DOUBLE_TAP_MS);
    phone.pressBack();
    (await phone.page('Signed in as Maren Solvik')).press('Use my position');
    // Reads from the first `page` object, so the page the user returns to must be the same one,
    // still able to reach the phone's position.
    await expect.poll(() => page.valueOf('centre')).toBe('Near 1.300, 103.800');
  },
  ['android'],
);

onPhones('an address that opens elsewhere leaves no empty page behind', async (phone) => {
  await startAs(phone, 'parent');
  await phone.atHome();
  await openPage(phone, '/login/api/v1/web-sso?callback=/outside/transport');
  (await phone.page('Bus 12, every ten minutes')).press('Back to Kindora');
  await pause(DOUBLE_TAP_MS);
  await openPage(phone, '/services/newest-leaflet');
  await phone.find('Family leaflet');
  await phone.press('Done');
  await pause(DOUBLE_TAP_MS);
  await openPage(phone, '/services/get-the-app');
  // The two dots in the pattern stand for the slashes, which then need no escaping.
  await expect.poll(() => phone.device.log).toContainEqual(['link', expect.stringMatching(/^https:..play/)]);
  // Reaching the home page shows that the address that opened elsewhere left nothing on top of it.
  await phone.atHome();
});

onPhones(
  'Android downloads a PDF for its own viewer',
  async (phone) => {
    await startAs(phone, 'parent', { link: await phone.linkTo(`webViewPage?url=${ADDRESS}/services/leaflet.pdf`) });
    // Looks at the first five bytes, with which a PDF begins, so an error page saved as a file
    // wouldn't pass.
    await expect.poll(() => [...phone.device.files.values()].map((it) => String(it.subarray(0, 5)))).toContain('%PDF-');
    await phone.gone('loading');
    expect(phone.sees('Page not found')).toBe(false);
  },
  ['android'],
);

onPhones("a file that the phone can't show leaves no loading indicator behind", async (phone) => {
  const page = await openFamilyGrant(phone);
  const { fetch } = phone.backend;
  phone.backend.fetch = (request) =>
    request.url.endsWith('.zip')
      ? new Response('', { headers: { 'content-type': 'application/zip' } })
      : fetch(request);
  page.run(`document.body.innerHTML = '<a href="https://forms.example/all.zip">All forms</a>'`);
  page.press('All forms');
  // The indicator must be seen first. Otherwise the next line could pass before loading has even
  // begun.
  await phone.find('loading');
  await phone.gone('loading');
});

onPhones('a page that the system has killed loads again', async (phone) => {
  const page = await openFamilyGrant(phone);
  page.end();
  await phone.page('Signed in as Maren Solvik');
});

onPhones('a logout on a web page logs the user out of the app', async (phone) => {
  const page = await openFamilyGrant(phone);
  page.press('Log out');
  await phone.find("Let's get started");
});

onPhones("an open web page doesn't restore a session that has ended", async (phone) => {
  const page = await openFamilyGrant(phone);
  await phone.scenario({ endSessions: true });
  // The app trusts its last check of the session for two seconds.
  await pause(2000);
  // Not awaited yet: the promise settles only when the form has been filled in, which the next
  // line does.
  const login = phone.extras.logIn();
  await logIn(phone);
  await login;
  // The page from the ended session writes a cookie after the new login. That must not bring the
  // old session back over the new one.
  page.run("document.cookie = 'seen=1'");
  // This page needs an open session. Without one, the app would ask for a login.
  phone.openLink(await phone.linkTo('birthRegistration?useSSO=true&applicationId=A-17'));
  await phone.page('Thank you, Maren Solvik');
});

onPhones('closing a login before it is complete leaves no session', async (phone) => {
  // An old web view can't delete cookies by name.
  phone.device.hasOldWebView = phone.system === 'android';
  // Stops the login halfway, at the request for the consent.
  await phone.scenario({ rules: [{ route: `/${ResumeConsent.route}`, hold: true }] });
  phone.start();
  await phone.press("Let's get started");
  await logIn(phone);
  // One waiting request means that the login has reached the held step, so closing it now really
  // interrupts it.
  await expect.poll(() => phone.backend.state.scenario.waiting).toHaveLength(1);
  await phone.press('Done');
  // Waits until the login's page has slid away.
  await pause(500);
  // Lets the held answer arrive after the login has been closed, the moment at which a late
  // session could still be stored.
  await phone.scenario({ clear: true });
  await expect.poll(() => phone.backend.state.requests.map(({ path }) => path)).toContain(`/${ResumeConsent.route}`);
  // The absence of a cookie can't be polled for, since it would pass at once. This gives the app
  // time to handle the late answer first.
  await pause(300);
  expect(phone.device.cookies.all().map(({ name }) => name)).not.toContain('QELToken');
});

onPhones('refusing the consent ends the login with a system alert', async (phone) => {
  phone.start();
  await phone.press("Let's get started");
  (await phone.page('Who are you?')).press('Log in');
  (await phone.page('Share your data')).press('Cancel');
  await phone.answerDialog('Error', 'OK');
  await phone.find("Let's get started");
});
