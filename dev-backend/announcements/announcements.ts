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
import type { BackendState } from '../backend';

const ANNOUNCEMENTS = ['BOTTOM_NAV', 'PROFILE'];
const LANGUAGES = ['en', 'zh', 'ms', 'ta'];
const pictures = join(import.meta.dirname, '../../src/assets/feature-announcement');

const readRequest = toDomain(AddUserShownFeatureAnnouncementRequestBodyApiDomain);

/** The document "feature-announcement/prod.json": where the app finds the pictures. */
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

/** Which announcements somebody has yet to see, and the pictures in all languages. */
export function announcementsRouter(state: BackendState) {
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
