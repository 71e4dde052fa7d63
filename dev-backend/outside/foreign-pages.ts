/*
 * Returns the HTML of pages that play foreign websites in the app's web view. The functions keep
 * no state: each hands a body to `page`, with `link` and `messageButton` filling in addresses and
 * messages. The two bus pages link to one another, while the prize draw receives the product's
 * origin, so that its messages can name addresses of the product itself.
 */
import { link, messageButton, page } from './layout';

/**
 * The paths begin with a slash, so the browser resolves them against the host that served the
 * page, be it localhost or 127.0.0.1.
 */
export const transport = () =>
  page('Norvale Transport', {
    title: 'How to get there',
    colour: '#b35c00',
    body: `
    <h1>Bus 12, every ten minutes</h1>
    <p>From the harbour to the town hall in a quarter of an hour.</p>
    ${link('Timetable', '/outside/transport/timetable')}
    ${link('Norvale Transport by telephone', 'tel:+35287654321')}
    ${messageButton('Back to Kindora', 'dismissWebview')}`,
  });

/**
 * The way back is an ordinary link, so it adds an entry to the web view's history instead of
 * stepping back in it.
 */
export const timetable = () =>
  page('Norvale Transport', {
    title: 'Timetable of bus 12',
    colour: '#b35c00',
    body: `<h1>Bus 12</h1><p>06:00 to 23:50, every ten minutes; on Sundays every twenty.</p>
    ${link('Back to the overview', '/outside/transport')}`,
  });

/** A malicious page, which tries what it isn't allowed to do. Nothing on it may have an effect in the app. */
export const prizeDraw = (product: string) => {
  const consentPage = `${product}/serviceauth/recordia-tuo/v1/authorise`;
  // Left open after the fallback parameter, because the link below appends the value and the
  // closing `;end`.
  const intent = 'intent://pay#Intent;scheme=bank;component=es.bank/.PayActivity;S.browser_fallback_url=';
  // The two buttons with an id carry no message. The script finds them as global variables named
  // after their ids, so an id and its use in the script must change together.
  return page('You have won!', {
    title: 'Prize draw',
    colour: '#a1123a',
    body: `
    <h1>Claim your prize</h1>
    <h2>Messages</h2>
    ${messageButton('Read the position', 'getCurrentPosition')}
    ${messageButton('Ask for the camera', 'triggerCameraPermission{}')}
    ${messageButton('Open a web view', `openWebview${JSON.stringify({ title: 'Kindora', url: `${product}/services/full-page` })}`)}
    ${messageButton('Step back', 'back')}
    ${messageButton('Forge the history', `navStateChange:${JSON.stringify({ url: `${product}/services/full-page` })}`)}
    ${messageButton('Forge the title', `documentTitleChange:${JSON.stringify({ title: 'http', url: product })}`)}
    ${messageButton('Pose as the consent page', `TitleEvent${JSON.stringify({ title: 'Consent Platform', url: consentPage })}`)}
    ${messageButton('Leave the path', 'serviceCategory{"id":"6/../../../api/v1/me"}')}
    <button type="button" class="quiet" id="rubbish">Post rubbish</button>
    <button type="button" class="quiet" id="replaceApp">Take the place of the app</button>
    <h2>Addresses</h2>
    ${link('Run a script', 'javascript:document.title="Script"')}
    ${link('Run a script, well hidden', ` JaVa\nScript:document.title="Script"//${product}/FIM/sps/AuventIDPFed/saml20/logininitial`)}
    ${link('Open a part of another app', `${intent}javascript%3Aalert(1);end`)}
    ${link('Open another app as a store page', 'bank://pay?to=me&play.google.com/store')}
    ${link('End a login', 'qelapp://iab/success/mallory')}`,
    script: `
    replaceApp.addEventListener('click', () => {
      try { window.top.location.href = '/outside/transport'; } catch (refused) {}
    });
    rubbish.addEventListener('click', () => {
      ['', '{', 'SizeChangeEvent', 'SizeChangeEvent{"height":"1e9"}', 'TitleEvent[]', 'navStateChange:null',
        'saveRecentAccess{"uuid":{}}', 'serviceCategory', 'openWebview{', 'toString', '__proto__', 'x'.repeat(100000),
      ].forEach(toApp);
      window.parent.postMessage({ link: 'qelapp://iab/success/mallory' }, '*');
    });`,
  });
};
