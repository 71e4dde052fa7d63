/*
 * Remembers which services a person opened and which ones they picked in a search, and returns
 * both lists for the app to show. The two lists are separate and live in memory as long as the
 * router. They store content ids alone; titles, icons and actions are looked up for each request,
 * so they follow the reader's language. A saved service therefore comes back in whatever language
 * the next request asks for.
 */
import { Hono } from 'hono';
import { GetEServiceRecentAccess, SaveEServiceRecentAccess } from '../../contracts/content/recent-accesses';
import {
  ClearEServiceRecentSearch,
  GetEServiceRecentSearch,
  SaveEServiceRecentSearch,
} from '../../contracts/content/recent-searches';
import { answer, forSignedIn, validBody, validQuery } from '../answers';
import type { BackendState } from '../state';
import { readerOf } from './content';
import { uuidOf } from './content-item';
import { actionOf, findService, iconOf, type KnownService } from './service-records';
import { inLanguage } from './texts';

/**
 * Applies when a service is added. A starting list would keep its length until then.
 */
const LONGEST = 10;

/** Keeps a list of services for each person, the latest first. */
function createLists(initial: Record<string, readonly string[]> = {}) {
  // Maps the key of a person to content ids. Somebody without an entry has an empty list.
  const lists = new Map(Object.entries(initial));
  return {
    // Looks up each id on reading and leaves out those that findService does not know, so an
    // outdated id shortens the list and does not break the answer.
    of: (person: string) =>
      (lists.get(person) ?? []).map(findService).filter((service): service is KnownService => service !== undefined),
    // Moves a known service to the front: adding C to A, B, C gives C, A, B. Ids that findService
    // does not know are ignored without an error, and the routes still answer with success. The
    // parameter is unknown because the search route passes on a value from the request body as it
    // is.
    add(person: string, id: unknown) {
      const contentId = findService(id)?.contentId;
      if (!contentId) return;
      const others = (lists.get(person) ?? []).filter((it) => it !== contentId);
      // Cuts after putting the new id in front, so an eleventh service pushes out the oldest.
      lists.set(person, [contentId, ...others].slice(0, LONGEST));
    },
    // Removes the whole entry, after which the person has an empty list again.
    clear: (person: string) => lists.delete(person),
  };
}

export function recentServicesRouter(state: BackendState) {
  // These keys are the person keys of two test users, and the values are content ids from the
  // service catalogue. People without an entry start with nothing.
  const accesses = createLists({ parent: ['service-24', 'family-grant'], senior: ['rvz-balance'] });
  const searches = createLists();

  return new Hono()
    .get(
      GetEServiceRecentAccess.route,
      forSignedIn(state, async (context, { person }) => {
        const { Domain, Transformers } = GetEServiceRecentAccess;
        // The language comes from the validated query here, while the search route below passes a
        // fixed EN to readerOf.
        const query = await validQuery(context, Transformers.transformQueryEServiceRecentAccessRequestApiDtoToDomain);
        const reader = readerOf(context, query.language);
        const data = new Domain.QueryEServiceRecentAccessResponseDataApiDomain({
          eserviceRecentAccess: accesses.of(person.key).map((service) => ({
            uuid: uuidOf(service.contentId),
            title: inLanguage(service.title, reader.language),
            iconImageUrl: iconOf(service.group, reader),
            navigationAction: actionOf(service, reader),
          })),
        });
        return answer(context, Transformers.transformQueryEServiceRecentAccessResponseDataApiDomainToDto(data));
      }),
    )
    .post(
      SaveEServiceRecentAccess.route,
      forSignedIn(state, async (context, { person }) => {
        const { Transformers } = SaveEServiceRecentAccess;
        const request = await validBody(context, Transformers.transformSaveEServiceRecentAccessRequestApiDtoToDomain);
        accesses.add(person.key, request.uuid);
        return answer(context, {});
      }),
    )
    .get(
      GetEServiceRecentSearch.route,
      forSignedIn(state, (context, { person }) => {
        const { Domain, Transformers } = GetEServiceRecentSearch;
        const reader = readerOf(context, 'EN');
        // Sends the content id as well as the uuid derived from it, whereas the list of accesses
        // sends the uuid alone.
        const eserviceRecentSearch = searches.of(person.key).map((service) => ({
          uuid: uuidOf(service.contentId),
          contentId: service.contentId,
          title: inLanguage(service.title, reader.language),
          navigationAction: actionOf(service, reader),
        }));
        const data = new Domain.QueryEServiceRecentSearchResponseDataApiDomain({
          eserviceRecentSearch,
          totalRecords: eserviceRecentSearch.length,
        });
        return answer(context, Transformers.transformQueryEServiceRecentSearchResponseDataApiDomainToDto(data));
      }),
    )
    .post(
      SaveEServiceRecentSearch.route,
      forSignedIn(state, async (context, { person }) => {
        searches.add(person.key, (await context.req.json()).uuid);
        return answer(context, {});
      }),
    )
    .delete(
      ClearEServiceRecentSearch.route,
      forSignedIn(state, (context, { person }) => {
        // Leaves the list of accesses alone, which has no route for clearing.
        searches.clear(person.key);
        return answer(context, {});
      }),
    );
}
