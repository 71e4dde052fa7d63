/*
 * Builds the pages of the ministry and the city, which talk with the app in both directions.
 * Buttons send messages through the listener that `page` adds, and the family-grant script also
 * calls `toApp` itself. The app answers through two callbacks on `window` for the position, and
 * through a message event for the device. Submitting the form sends nothing to the server: the
 * script hides the form, shows the thanks, pushes a history entry and then tells the app. Names
 * and the application number pass through `escaped`, since they come from the session and the
 * query, and without a name the signed-out text appears.
 */
import { escaped } from '../html';
import { link, messageButton, page } from './layout';

/**
 * Shared by the three ministry pages. The open day names the city instead.
 */
const FAMILIES = 'Ministry of Families';

/** Shows the session, asks the app for position and camera, and leads back to the app once the form is sent. */
export const familyGrant = (name: string | undefined) =>
  page(FAMILIES, {
    title: 'Family grant | Estavia online',
    body: `
    <h1>Apply for the family grant</h1>
    <p class="note">${name ? `Signed in as <b>${escaped(name)}</b>` : 'You are not signed in.'}</p>
    ${name ? link('Log out', '/services/log-out') : link('Log in with Auvent', '/services/log-in')}
    <form id="application">
      <label>Child's name<input name="child" required autocomplete="off"></label>
      <label>Nearest family centre<input name="centre" placeholder="Find it by your position" readonly></label>
      ${messageButton('Use my position', 'getCurrentPosition')}
      ${messageButton('Photograph the birth certificate', 'triggerCameraPermission{}')}
      <button>Send</button>
    </form>
    <div id="sent" hidden>
      <p class="note">Thank you. We have your application.</p>
      ${messageButton('Back to Kindora', 'dismissWebview', false)}
      ${messageButton('Open my inbox', 'userInbox')}
      ${messageButton('Rate the app', 'ratingStore')}
      ${messageButton('Go to the home page', 'backToHome')}
    </div>
    <output id="device"></output>`,
    script: `
    window.kindoraGetCurrentPositionSuccessCallback = (lat, lng) => {
      document.querySelector('[name=centre]').value = 'Near ' + lat.toFixed(3) + ', ' + lng.toFixed(3);
    };
    window.kindoraGetCurrentPositionFailureCallback = () => {
      document.querySelector('[name=centre]').value = 'We could not find you';
    };
    window.addEventListener('message', ({ data }) => {
      if (data?.appVersion) device.textContent = 'Kindora ' + data.appVersion + ' on ' + data.deviceModel;
    });
    application.addEventListener('submit', (event) => {
      event.preventDefault();
      application.hidden = true;
      sent.hidden = false;
      history.pushState({}, '', '?sent');
      toApp('disableWebviewCanGoBack');
      toApp('saveRecentAccess' + JSON.stringify({ uuid: 'family-grant' }));
    });
    setTimeout(() => toApp('getDeviceInfo'), 300);`,
  });

/** Lies behind the app's masthead, and can hide and show it. */
export const fullPage = (step: number) =>
  page(FAMILIES, {
    title: `Growing up, step ${step} | Estavia online`,
    colour: '#4b539f',
    body: `
    <h1>Growing up: step ${step} of 3</h1>
    <p>What your child learns in this year, and how you can help.</p>
    ${step < 3 ? link('Next step', `/services/full-page/${step + 1}`) : link('Start again', '/services/full-page')}
    <h2>The bar above</h2>
    ${messageButton('Hide the bar', 'hideMasthead')}
    ${messageButton('Show the bar', 'showMasthead')}
    ${messageButton('Keep me on this page', 'disableBackButton')}
    ${messageButton('Let me leave', 'enableBackButton')}
    <h2>Steps</h2>
    ${messageButton('Back', 'back')}
    ${messageButton('Forward', 'forward')}
    ${messageButton('Go to the home page', 'backToHome')}
    ${'<p>Children grow in jumps. Take your time, and ask your clinic when in doubt.</p>'.repeat(12)}`,
  });

/** Uses the session that the app hands over. */
export const birthConsent = (applicationId: string, name: string | undefined) =>
  page(FAMILIES, {
    title: 'Birth registration | Estavia online',
    body: name
      ? `<h1>Thank you, ${escaped(name)}</h1><p>You have agreed to application ${escaped(applicationId)}.</p>`
      : '<h1>Who are you?</h1><p>Please open this page from Kindora.</p>',
  });

export const openDay = (origin: string) =>
  page('City of Norvale', {
    title: 'Open day | Estavia online',
    colour: '#2f7d32',
    body: `
    <h1>Open day at the town hall</h1>
    <p>Meet the people who look after your district.</p>
    ${messageButton('Programme', `openWebview${JSON.stringify({ title: 'Programme', url: `${origin}/services/leaflet.pdf` })}`)}
    ${messageButton('More services for families', 'serviceCategory{"id":6}')}
    ${link('How to get there (Norvale Transport)', '/outside/transport')}
    ${link('Family leaflet (PDF)', '/services/leaflet.pdf')}
    ${link('The same by a short link', '/go/leaflet')}
    ${link('Call the town hall', 'tel:+35212345678')}
    ${link('Write to the town hall', 'mailto:hello@norvale.example')}`,
  });
