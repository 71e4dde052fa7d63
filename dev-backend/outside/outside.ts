/*
 * Maps addresses to the pages of this folder, to redirects and to a PDF. Most handlers only wrap a
 * finished string in a response; the family-grant and consent pages also look up the signed-in
 * person in the shared state, and logging out ends that session. Redirects let the app meet
 * addresses that lead elsewhere: to the login, to the leaflet or to a store on another host.
 */
import { type Context, Hono } from 'hono';
import { deleteCookie } from 'hono/cookie';
import { cors } from 'hono/cors';
import { signedIn } from '../answers';
import type { BackendState } from '../state';
import { prizeDraw, timetable, transport } from './foreign-pages';
import {
  appQuestions,
  privacyStatement,
  recordiaQuestions,
  storePage,
  termsOfUse,
  vulnerabilityReport,
} from './help-pages';
import { leaflet } from './leaflet';
import { birthConsent, familyGrant, fullPage, openDay } from './own-pages';

/**
 * A path on this same server, so the login stays on the origin that the browser already uses.
 */
const LOGIN = '/auth-forwarder/api/auth-user/consent/v2?consentType=BASIC';

const STORE_PAGE = 'https://play.google.com/store/apps/details?id=example.kindora';

const originOf = (context: Context) => new URL(context.req.url).origin;

/**
 * Serves the web pages that the app shows. Pages of the product and its partners are below "/services", those of others
 * below "/outside". For a page of a really foreign origin, use 127.0.0.1 instead of localhost in its address.
 */
export function outsideRouter(state: BackendState) {
  return (
    new Hono()
      // Before the app opens an address, it sends a request to see where the address leads.
      .use('/outside/*', cors())
      .get('/services/family-grant', (context) => context.html(familyGrant(signedIn(state, context)?.person.name)))
      .get('/services/log-in', (context) => context.redirect(LOGIN))
      .get('/services/log-out', (context) => {
        state.sessions.end(signedIn(state, context)?.token ?? '');
        // Goes out with the redirect, so the browser is told to drop the cookie before it asks for
        // the next page.
        deleteCookie(context, 'QELToken');
        return context.redirect('/services/family-grant');
      })
      .get('/birth-registration/api/v1/accept-consent', (context) =>
        context.html(birthConsent(context.req.query('applicationId') ?? '', signedIn(state, context)?.person.name)),
      )
      .get('/services/full-page/:step{[1-3]}?', (context) =>
        context.html(fullPage(Number(context.req.param('step') ?? 1))),
      )
      .get('/services/open-day', (context) => context.html(openDay(originOf(context))))
      .get('/services/leaflet.pdf', (context) => context.body(leaflet(), 200, { 'content-type': 'application/pdf' }))
      .get('/services/newest-leaflet', (context) => context.redirect('/services/leaflet.pdf'))
      .get('/services/get-the-app', (context) => context.redirect(STORE_PAGE))
      .get('/go/leaflet', (context) => context.redirect('/services/leaflet.pdf'))
      .get('/go/family-grant', (context) => context.redirect('/services/family-grant'))
      .get('/store/:system', (context) => context.html(storePage()))
      .get('/kindora-faq', (context) => context.html(appQuestions()))
      .get('/terms-of-use', (context) => context.html(termsOfUse()))
      .get('/privacy-statement', (context) => context.html(privacyStatement()))
      .get('/report_vulnerability', (context) => context.html(vulnerabilityReport()))
      .get('/outside/recordia-questions', (context) => context.html(recordiaQuestions()))
      .get('/outside/transport', (context) => context.html(transport()))
      .get('/outside/transport/timetable', (context) => context.html(timetable()))
      .get('/outside/prize-draw', (context) =>
        context.html(prizeDraw(originOf(context).replace('127.0.0.1', 'localhost'))),
      )
  );
}
