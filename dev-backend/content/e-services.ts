/*
 * Answers the requests of the services directory: its groups, the details of one group, single
 * services and the search. Handlers read from the fixed catalogue and the services known from it,
 * and shape what they find for a reader in the requested language or, on some routes, always in
 * English. Unknown groups and single services get the same 404, whereas lookups of several ids and
 * searches just return fewer results.
 */
import { type Context, Hono } from 'hono';
import { GetEServiceGroupDetail, GetEServiceGroupSummaries } from '../../contracts/content/eservice-groups';
import { GetEServicesByIds } from '../../contracts/content/eservice-lookups';
import { GetEServiceSearch } from '../../contracts/content/eservice-search';
import { instanceToPlain } from '../../contracts/core';
import { answer, refuse } from '../answers';
import { readerOf } from './content';
import { uuidOf } from './content-item';
import { serviceCatalogue } from './service-catalogue';
import { findService, type KnownService, knownServices, toGroup, toGroupDetail, toService } from './service-records';
import { inLanguage } from './texts';

const PAGE_SIZE = 20;

const notFound = (context: Context) => refuse(context, 404, 'SYS_NOT_FOUND', 'No such service');

/** Finds the services whose texts contain every word of the term, in any language. */
function search(term: string): KnownService[] {
  // A term of nothing but spaces leaves no words, and `every` is true for an empty list, so such a
  // search returns all services.
  const words = term.toLowerCase().split(/\s+/).filter(Boolean);
  return knownServices.filter(({ title, subtitle, group }) => {
    // Joining with spaces keeps the end of one text from forming a word with the start of the
    // next. Words match as parts of this text in any order, so "passport renew" finds "Renew your
    // passport".
    const text = [...Object.values(title), subtitle, ...Object.values(group.name)].join(' ').toLowerCase();
    return words.every((word) => text.includes(word));
  });
}

/** Serves the services directory, which needs no session. */
export function eServicesRouter() {
  const { transformGetEServiceGroupDetailResponseApiDomainToDto: writeDetail } = GetEServiceGroupDetail.Transformers;
  const { GetEServiceGroupDetailResponseDataApiDomain: GroupDetail } = GetEServiceGroupDetail.Domain;

  return new Hono()
    .get('/content/api/v2/queryEServiceGroups', (context) => {
      const { Domain, Transformers } = GetEServiceGroupSummaries;
      const reader = readerOf(context, context.req.query('languageCode'));
      const data = new Domain.GetEServiceGroupResponseDataApiDomain({
        eserviceGroups: serviceCatalogue.map((group) => toGroup(group, reader)),
      });
      return answer(context, Transformers.transformGetEServiceGroupResponseDataApiDomainToDto(data));
    })
    .get('/content/api/v2/queryEServiceGroupDetail/:id', (context) => {
      const group = serviceCatalogue.find(({ id }) => id === context.req.param('id'));
      if (!group) return notFound(context);
      const eserviceGroup = toGroupDetail(group, readerOf(context, context.req.query('languageCode')));
      return answer(context, writeDetail(new GroupDetail({ eserviceGroup })));
    })
    .get('/content/api/v2/queryEServiceBirthReg', (context) => {
      const service = findService('birth-registration');
      if (!service) return notFound(context);
      // Wraps the one service in a subgroup named after it. Together with the fields of its real
      // group this gives the shape that `toGroupDetail` expects, so both detail routes answer in
      // the same format.
      const subGroups = [{ name: service.title, services: [service] }];
      const eserviceGroup = toGroupDetail({ ...service.group, subGroups }, readerOf(context, 'EN'));
      return answer(context, writeDetail(new GroupDetail({ eserviceGroup })));
    })
    .get('/content/api/v2/queryESeriveByContentID/:id', (context) => {
      const service = findService(context.req.param('id'));
      return service
        ? answer(context, instanceToPlain(toService(service, readerOf(context, 'EN'))))
        : notFound(context);
    })
    .get(GetEServicesByIds.route, (context) => {
      const { Transformers } = GetEServicesByIds;
      const query = Transformers.transformGetEServicesByIdsRequestQueryApiDtoToDomain(context.req.query());
      const reader = readerOf(context, query.language);
      // Keeps the order of the requested ids and repeats duplicates, but skips unknown ids. The
      // answer can be shorter than the request, so clients must match by id and not by position.
      const found = query.ids.map(findService).filter((service) => service !== undefined);
      const services = found.map((service) => toService(service, reader));
      return answer(context, services.map(Transformers.transformGetEServicesByIdsResponseDataApiDomainToDto));
    })
    .post(GetEServiceSearch.route, async (context) => {
      const { Domain, Transformers } = GetEServiceSearch;
      const request = Transformers.transformEServiceSearchRequestApiDtoToDomain(await context.req.json());
      // Here `from` counts results and not pages: 40 with a size of 20 gives the 41st to the 60th.
      // Beyond the last match the list is empty, while the total stays the same.
      const { term = '', from = 0, size = PAGE_SIZE } = request;
      const found = search(term);
      // Titles come in English whatever language the term was in, so a Chinese word finds services
      // but returns their English names.
      const data = new Domain.EServiceSearchResponseDataApiDomain({
        results: found.slice(from, from + size).map(({ contentId, title, group }) => ({
          uuid: uuidOf(contentId),
          contentId,
          title: inLanguage(title, 'EN'),
          eserviceGroupName: inLanguage(group.name, 'EN'),
        })),
        totalRecords: found.length,
      });
      return answer(context, Transformers.transformEServiceSearchResponseDataApiDomainToDto(data));
    });
}
