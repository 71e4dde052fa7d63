/*
 * Builds one Hono app from the routers of all features and returns it together with its state.
 * Three middlewares are registered before the routes and therefore wrap them: one records
 * requests, one compresses answers and one plays the scenario. The routers that need shared data
 * receive the same state object, so what one of them changes there is visible to the others. The
 * browser app is mounted last, if an option asks for it.
 */
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { announcementsRouter } from './announcements/announcements';
import { appointmentsRouter } from './appointments/appointments';
import { benefitsRouter } from './benefits/benefits';
import { campaignRouter } from './campaign/campaign-router';
import { homePagesRouter } from './citizen-homepage/home-pages';
import { homeStartRouter } from './citizen-homepage/start-requests';
import { collector } from './collector';
import { configurationRouter } from './configuration/configuration';
import { contentRouter } from './content/content';
import { contentPagesRouter } from './content/content-pages';
import { eServicesRouter } from './content/e-services';
import { eventBookingsRouter } from './content/event-bookings-router';
import { recentServicesRouter } from './content/recent-services';
import { craiRouter } from './crai/crai';
import { designSystemRouter } from './design-system/design-system';
import { testPushRouter } from './dev-menu/test-push';
import { testSitesRouter } from './dev-menu/test-sites';
import { dynamicLinkRouter } from './dynamic-links';
import { feedbackRouter } from './feedback/feedback';
import { healthcareRouter } from './healthcare/healthcare';
import { identityRouter, type LoginHosts } from './identity/identity';
import { mapsRouter } from './maps/maps';
import { estateNoticesRouter } from './notification/estate-notices-router';
import { inboxRouter } from './notification/inbox-router';
import { notificationsRouter } from './notification/notifications-router';
import { outsideRouter } from './outside/outside';
import { personDataRouter } from './person-data/person-data';
import { recommendationsRouter } from './personalise/recommendations';
import { segmentationRouter } from './personalise/segmentation';
import { preschoolRouter } from './preschool/preschool';
import { interestRegistrationRouter } from './preschool/registration';
import { pushRouter } from './push';
import { rqwRouter } from './rqw/rqw';
import { playScenario, scenarioRouter } from './scenario';
import { createState } from './state';
import { appFromBundler, builtApp } from './web-app';

/**
 * Without `appFolder` and `bundlerPort`, the backend serves no browser app.
 */
interface BackendOptions {
  appFolder?: string;
  bundlerPort?: number;
  /**
   * Handed on unchanged to the identity router, the only one that uses it.
   */
  hosts?: LoginHosts;
}

/**
 * Creates a stand-in for every host that the app talks to. It also serves the browser app: the build in `appFolder`,
 * or, during development, the current code from the bundler.
 */
export function createBackend({ appFolder, bundlerPort, hosts }: BackendOptions = {}) {
  const state = createState();
  const app = new Hono();

  // Being registered first, this is the outermost middleware. It records after `next`, when the
  // status is final, so it also sees a status that the scenario has put in place of the route's
  // own.
  app.use(async (context, next) => {
    await next();
    state.requests.push({ method: context.req.method, path: context.req.path, status: context.res.status });
    // Keeps the list bounded in a long run: the 5001st entry drops the oldest 1000 and leaves
    // 4001. Cutting in batches avoids moving the whole array on each request.
    if (state.requests.length > 5000) state.requests.splice(0, 1000);
  });
  app.use(compress());
  // Has to precede the routes, because Hono runs matching handlers in the order of their
  // registration, and the scenario must be able to step in around them.
  app.use(playScenario(state.scenario));

  // Clients that probe this well-known path for connectivity expect status 204 and an empty body.
  app.get('/generate_204', (context) => context.body(null, 204));
  // The request that reads this list is not in it yet, since it is recorded only after its answer
  // is ready.
  app.get('/dev/requests', (context) => context.json(state.requests));
  // All routers are mounted at the root, so each one spells out its full paths. Where two match
  // the same request, the one mounted earlier answers, which makes the order matter when a router
  // is added.
  app.route('/', scenarioRouter(state));
  app.route('/', collector(state));
  app.route('/', configurationRouter(state));
  app.route('/', dynamicLinkRouter(state));
  app.route('/', pushRouter(state));
  app.route('/', testPushRouter(state));
  app.route('/', personDataRouter(state));
  app.route('/', identityRouter(state, hosts));
  app.route('/', outsideRouter(state));
  app.route('/', announcementsRouter(state));
  app.route('/', segmentationRouter(state));
  app.route('/', appointmentsRouter(state));
  app.route('/', benefitsRouter(state));
  app.route('/', campaignRouter(state));
  app.route('/', homeStartRouter(state));
  app.route('/', homePagesRouter());
  app.route('/', feedbackRouter(state));
  app.route('/', healthcareRouter(state));
  app.route('/', inboxRouter(state));
  app.route('/', notificationsRouter(state));
  app.route('/', estateNoticesRouter());
  app.route('/', mapsRouter());
  app.route('/', eServicesRouter());
  app.route('/', recentServicesRouter(state));
  app.route('/', contentRouter(state));
  app.route('/', contentPagesRouter(state));
  app.route('/', eventBookingsRouter(state));
  app.route('/', recommendationsRouter(state));
  app.route('/', preschoolRouter(state));
  app.route('/', craiRouter(state));
  app.route('/', rqwRouter(state));
  app.route('/', interestRegistrationRouter(state));
  app.route('/', designSystemRouter());
  app.route('/', testSitesRouter(state));
  // Comes after the routers, so that a path known to both is answered by the backend's own route.
  // If both options are set, the build is asked before the bundler.
  if (appFolder) app.route('/', builtApp(appFolder));
  if (bundlerPort) app.route('/', appFromBundler(bundlerPort));

  // With `app`, a caller can send requests through Hono's `app.request` without opening a port,
  // and with `state` it can look at what they caused.
  return { fetch: app.fetch, app, state };
}

export type Backend = ReturnType<typeof createBackend>;
