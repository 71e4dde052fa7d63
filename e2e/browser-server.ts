import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { buildWeb } from '../scripts/build-web.mjs';
import { chromiumOptions, type SignedIn } from './phone';
import { signIn } from './signed-in';

declare module 'vitest' {
  interface ProvidedContext {
    browserAddress: string;
    /** `<address>/<person>` returns what the app stores on the phone of a person who has logged in. */
    signedInAddress: string;
  }
}

/**
 * Builds the app if a source has changed, and starts one Chromium for all journeys. Each journey opens a window of its
 * own there. Each person logs in only once, when the first journey needs it.
 */
export default async function startBrowser(project: TestProject) {
  if (!process.env.KINDORA_APP) await buildWeb();
  const server = await chromium.launchServer(chromiumOptions);
  const browser = await chromium.connect(server.wsEndpoint());
  const logins = new Map<string, Promise<SignedIn>>();
  const loginServer = serve({
    port: 0,
    async fetch({ url }) {
      const person = new URL(url).pathname.slice(1);
      const login = logins.get(person) ?? signIn(browser, person);
      logins.set(person, login);
      return login.then(
        (signedIn) => Response.json(signedIn),
        (error) => new Response(String(error), { status: 500 }),
      );
    },
  });
  await new Promise((ready) => loginServer.once('listening', ready));

  project.provide('browserAddress', server.wsEndpoint());
  project.provide('signedInAddress', `http://localhost:${(loginServer.address() as AddressInfo).port}`);
  return async () => {
    loginServer.close();
    await server.close();
  };
}
