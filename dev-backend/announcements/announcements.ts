/*
 * Serves feature announcements for development. One route lists the announcements that the
 * signed-in person hasn't seen, and another records one as seen, which removes it from later
 * lists. Both share a map in memory. The pictures come from the app's assets and need no sign-in.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { Hono } from 'hono';
import { toDomain } from '../../contracts/core';
import {
  AddUserShownFeatureAnnouncementRequestBodyApiDomain,
  addUserShownFeatureAnnouncementServiceApi,
  getFeatureAnnouncementServiceApi,
} from '../../contracts/person-data';
import { answer, forSignedIn, validBody } from '../answers';
import type { BackendState } from '../state';

const ANNOUNCEMENTS = ['BOTTOM_NAV', 'PROFILE'];
/**
 * The codes become upper-case keys in the document and stay lower-case in file names. The picture
 * route repeats them in its pattern, so a new language must be added there too.
 */
const LANGUAGES = ['en', 'zh', 'ms', 'ta'];
const pictures = join(import.meta.dirname, '../../src/assets/feature-announcement');

const readRequest = toDomain(AddUserShownFeatureAnnouncementRequestBodyApiDomain);

/** The document "feature-announcement/prod.json", from which the app gets the addresses of the pictures. */
export const announcementDocument = (origin: string) => ({
  imageTranslations: {
    bottom_nav_bubble: {
      baseWidth: 375,
      baseHeight: 260,
      ...Object.fromEntries(
        LANGUAGES.map((code) => [code.toUpperCase(), `${origin}/announcements/bottom-nav-bubble-${code}.png`]),
      ),
    },
  },
});

/** Serves the announcements that a person hasn't seen yet, and their pictures in all languages. */
export function announcementsRouter(state: BackendState) {
  // Feature names by the person's key. A new router starts with an empty map, so everything is
  // unseen again.
  const shown = new Map<string, Set<string>>();

  return new Hono()
    .get(
      getFeatureAnnouncementServiceApi.path,
      forSignedIn(state, (context, { person }) =>
        answer(
          context,
          ANNOUNCEMENTS.filter((name) => !shown.get(person.key)?.has(name)),
        ),
      ),
    )
    .post(
      addUserShownFeatureAnnouncementServiceApi.path,
      forSignedIn(state, async (context, { person }) => {
        // An invalid body throws here, before anything is recorded. Nothing is awaited between
        // reading and replacing the set below, so simultaneous reports can't overwrite each other.
        const { featureName } = await validBody(context, readRequest);
        shown.set(person.key, new Set([...(shown.get(person.key) ?? []), featureName]));
        return answer(context, {});
      }),
    )
    .get('/announcements/:file{bottom-nav-bubble-(en|zh|ms|ta)\\.png}', async (context) => {
      const picture = await readFile(join(pictures, context.req.param('file').replace('.png', '@3x.png')));
      return context.body(new Uint8Array(picture), 200, { 'content-type': 'image/png' });
    });
}
