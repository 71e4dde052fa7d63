import { type Context, Hono } from 'hono';
import { answer, signedIn } from '../answers';
import { escaped } from '../html';
import { link, messageButton, page } from '../outside/layout';
import { leaflet } from '../outside/leaflet';
import type { BackendState } from '../state';

const FAMILIES = 'Ministry of Families';

const mediaCapture = page('Web view test', {
  title: 'Camera and microphone',
  body: `<h1>Camera and microphone</h1><button type="button" id="ask">Ask for both</button><output id="outcome"></output>`,
  script: `ask.addEventListener('click', async () => {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ audio: true, video: true });
      outcome.textContent = stream.getTracks().map(({ kind }) => kind).join(' and ');
      stream.getTracks().forEach((track) => track.stop());
    } catch (refusal) { outcome.textContent = String(refusal); }
  });`,
});

const identityAppLinks = page('Web view test', {
  title: 'Links into the Auvent app',
  body: `<h1>Links into the Auvent app</h1>
    ${link('Approve a login', 'https://auventmobile.es/login')}
    ${link('Open the app', 'https://app.auvent.es')}`,
});

const routing = page('Kindora under development', {
  title: 'From a page to the app',
  body: `<h1>From a page to the app</h1>
    ${messageButton('More services for families', 'serviceCategory{"id":6}')}
    ${messageButton('Go to the home page', 'backToHome')}`,
});

const municipalCase = page('City of Norvale', {
  title: 'Report a problem | Estavia online',
  colour: '#2f7d32',
  body: '<h1>What has happened?</h1><p>A broken lamp, a fallen tree, a full bin: the city takes care of it.</p>',
});

const jobSearch = page('Office for Work', {
  title: 'Support for your job search | Estavia online',
  colour: '#4b539f',
  body: '<h1>Support for your job search</h1><p>An adviser looks through your application with you.</p>',
});

/** A page that shows who is signed in by the app's session. */
const jointApplication = (id: string, name = 'nobody') =>
  page(FAMILIES, {
    title: 'Birth registration | Estavia online',
    body: `<h1>Application ${escaped(id)}</h1><p class="note">Signed in as <b>${escaped(name)}</b></p>`,
  });

/** Serves the web pages and the requests of the developer menu. */
export const testSitesRouter = (state: BackendState) => {
  const html = (content: string) => (context: Context) => context.html(content);
  return new Hono()
    .get('/debug/version', (context) => answer(context, '1.0.0-local'))
    .get('/services/media-capture', html(mediaCapture))
    .get('/outside/identity-app-links', html(identityAppLinks))
    .get('/digital-services/routing', html(routing))
    .get('/services/report-municipal-case', html(municipalCase))
    .get('/ways-we-help/support-for-your-job-search', html(jobSearch))
    .get('/sso/birth_reg/:id', (context) =>
      context.html(jointApplication(context.req.param('id'), signedIn(state, context)?.person.name)),
    )
    .get('/common/Kindora_Terms_of_Use.pdf', (context) =>
      context.body(leaflet(), 200, { 'content-type': 'application/pdf' }),
    )
    .get('/outside/end-of-life-planning/auvent/', (context) => context.redirect('/login/api/v1/consent'));
};
