/*
 * Answers four POST routes for signed-in people: content, services, guides and bundles. The first
 * three read a validated body, put the best-suited items first with ranked, cut the list to the
 * requested size or to 5, and convert the result for the response. Content and guides fall back on
 * the person's age and family through wishesOf, while services go by the request alone. The bundle
 * route ranks nothing and returns its fixed list.
 */
import { Hono } from 'hono';
import type { Category, TargetAudience } from '../../contracts/content/classification';
import { ContentType } from '../../contracts/content/content-enumerations';
import { instanceToPlain } from '../../contracts/core';
import {
  Content,
  EServices,
  Guides,
  ServiceBundle,
  ServiceBundleResponseApiDomain,
} from '../../contracts/personalise/query';
import { answer, forSignedIn, validBody } from '../answers';
import { readerOf } from '../content/content';
import { type ContentItem, pageOf } from '../content/content-item';
import { select, toGuide, toSummary } from '../content/content-library';
import { motifOf } from '../content/draw-picture';
import { knownServices, toService } from '../content/service-records';
import { yearsAgo } from '../data/dates';
import type { Person } from '../data/people';
import type { BackendState } from '../state';

/**
 * Both the labels of an item and the wishes of a user have this shape, so ranked can compare the
 * two. A missing list counts as empty on either side.
 */
interface Wishes {
  categories?: readonly Category[];
  targetAudiences?: readonly TargetAudience[];
}

/** Puts the items that suit the user best first. Leaves nothing out. */
function ranked<T extends Wishes>(items: readonly T[], { categories = [], targetAudiences = [] }: Wishes): T[] {
  // One point for each shared category and two for each shared audience: an item that shares two
  // categories and one audience gets 2 + 2 * 1 = 4.
  const points = (item: T) =>
    categories.filter((it) => item.categories?.includes(it)).length +
    2 * targetAudiences.filter((it) => item.targetAudiences?.includes(it)).length;
  // Sorts a copy, because sort works in place and the list belongs to the caller. The sort is
  // stable, so items with equal points keep the order in which they came.
  return [...items].sort((a, b) => points(b) - points(a));
}

/** Moves items with a repeated title to the end. Otherwise, an event that is held twice appears twice in a row. */
function varied(items: readonly ContentItem[]): ContentItem[] {
  // A Map keeps the last value set for a key, so filling it from the reversed list leaves the
  // first item for each English title. If A1 and A2 share a title, the list A1, A2, B becomes A1,
  // B, A2.
  const firsts = new Map(items.toReversed().map((item) => [item.title.EN, item]));
  const isFirst = (item: ContentItem) => firsts.get(item.title.EN) === item;
  return [...items.filter(isFirst), ...items.filter((item) => !isFirst(item))];
}

/**
 * Age is checked first: a person over the limit gets Seniors alone, even with children.
 */
function audiencesOf({ dateOfBirth, children }: Person): TargetAudience[] {
  if (dateOfBirth <= yearsAgo(60)) return ['Seniors'];
  return children.length > 0 ? ['Parents', 'Families'] : ['Adults'];
}

/** The user's own wishes. If there are none, the person's age and family decide. */
const wishesOf = (person: Person, { categories = [], targetAudiences = [] }: Wishes): Wishes =>
  categories.length + targetAudiences.length > 0
    ? { categories, targetAudiences }
    : { targetAudiences: audiencesOf(person) };

const bundles = [
  { contentId: 'bundle-1', guide: 'guide-1', title: 'Expecting a baby' },
  { contentId: 'bundle-2', guide: 'guide-3', title: 'Starting school' },
  { contentId: 'bundle-3', guide: 'guide-2', title: 'Moving house' },
];

/** Serves the recommendations for signed-in people. */
export function recommendationsRouter(state: BackendState) {
  return new Hono()
    .post(
      `/${Content.route}`,
      forSignedIn(state, async (context, { person }) => {
        const { Domain, Transformers } = Content;
        const request = await validBody(context, Transformers.transformContentRequestApiDtoToDomain);
        // Categories and audiences are kept out of the filter for select, so they change the order
        // of the results but exclude nothing.
        const { categories, targetAudiences, ...filter } = request;
        // Ranking comes before varied, so that among items with the same title the best-ranked one
        // keeps its place.
        const found = varied(ranked(select(state.content, filter), wishesOf(person, { categories, targetAudiences })));
        const reader = readerOf(context, request.language);
        // The total counts everything found, not just the items that are left after the cut to the
        // requested size.
        const data = new Domain.ContentResponseDataApiDomain({
          content: found.slice(0, request.size ?? 5).map((item) => toSummary(item, reader)),
          totalRecords: found.length,
        });
        return answer(context, Transformers.transformContentResponseDataApiDomainToDto(data));
      }),
    )
    .post(
      `/${EServices.route}`,
      forSignedIn(state, async (context) => {
        const { Domain, Transformers } = EServices;
        const request = await validBody(context, Transformers.transformContentRequestApiDtoToDomain);
        // Gives each service those requested categories whose motif is that of its group, so that
        // ranked can award a point for each. If the request names no categories, these lists are
        // empty and earn nothing.
        const services = knownServices.map((service) => ({
          ...service,
          categories: (request.categories ?? []).filter((category) => motifOf[category] === service.group.motif),
        }));
        const data = new Domain.ContentResponseDataApiDomain({
          content: ranked(services, request)
            .slice(0, request.size ?? 5)
            .map((service) => toService(service, readerOf(context, request.language))),
          totalRecords: services.length,
        });
        return answer(context, Transformers.transformContentResponseDataApiDomainToDto(data));
      }),
    )
    .post(
      `/${Guides.route}`,
      forSignedIn(state, async (context, { person }) => {
        const { Domain, Transformers } = Guides;
        const request = await validBody(context, Transformers.transformGuidesRequestApiDtoToDomain);
        const found = ranked(select(state.content, { type: [ContentType.GUIDE] }), wishesOf(person, request));
        const reader = readerOf(context, request.language);
        const data = new Domain.GuidesResponseDataApiDomain({
          guides: found.slice(0, request.size ?? 5).map((item) => toGuide(item, reader)),
        });
        return answer(context, Transformers.transformGuidesResponseDataApiDomainToDto(data));
      }),
    )
    .post(
      `/${ServiceBundle.route}`,
      forSignedIn(state, (context) => {
        // This route reads no request body, so the reader for the links gets the fixed language
        // EN.
        const data = bundles.map(({ contentId, guide, title }) => ({
          id: contentId,
          contentId,
          title,
          serviceBundleUrl: pageOf(guide, readerOf(context, 'EN')),
        }));
        return context.json(instanceToPlain(new ServiceBundleResponseApiDomain({ data })));
      }),
    );
}
