/*
 * Checks the content and service routes through HTTP-like calls to a backend that is started anew
 * before each test. Answers mostly pass through the contracts' transformers, so the tests compare
 * domain objects as a client would see them. Several expectations rest on the size of the sample
 * data, and adding or removing items can break them.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { GetDetails } from '../../contracts/content/content-details';
import { EventApiDomain } from '../../contracts/content/content-records';
import { GetSummaries } from '../../contracts/content/content-summaries';
import { Content } from '../../contracts/personalise/query';
import { startBackend } from '../testing/start-backend';

let parent: ReturnType<ReturnType<typeof startBackend>['as']>;
beforeEach(() => {
  parent = startBackend().as('parent');
});

/**
 * Reads an answer the way a client does and returns its data: one page of content plus the total
 * number of matches.
 */
const summaries = async (query: object) =>
  GetSummaries.Transformers.transformGetSummariesResponseApiDtoToDomain(await parent.post(GetSummaries.route, query))
    .data;

it.each(['Resource', 'Event'])('returns items of the type %s page by page', async (type) => {
  const first = await summaries({ type: [type], page: 0, size: 20, language: 'EN' });
  const second = await summaries({ type: [type], page: 1, size: 20, language: 'ZH' });
  // Holds only while each type has 21 to 40 items: the second page must carry all the rest, and
  // its first title is read below.
  expect([first.content.length, second.content.length]).toEqual([20, first.totalRecords - 20]);
  // Ids from both pages together must be as many as the total, which shows that no item is
  // repeated or lost between the pages.
  expect(new Set([...first.content, ...second.content].map(({ id }) => id)).size).toBe(first.totalRecords);
  expect(second.content[0]?.title).toMatch(/\p{Script=Han}/u);
});

it('filters events by each criterion', async () => {
  // The size of 99 does not matter for this number, since the total counts matches before paging.
  const all = (await summaries({ type: ['Event'], size: 99 })).totalRecords;
  const narrowed = [
    { isFreeEventsOnly: true },
    { areaZones: ['West'] },
    { lat: '1.332', lng: '103.848', distance: '2' },
    { sessionLanguages: ['TA'] },
    { targetAudiences: ['Seniors'] },
    { categories: ['Technology'] },
    { eventTypes: ['Course'] },
    { dateStart: '2100-01-01' },
  ];
  const found = await Promise.all(narrowed.map((filter) => summaries({ type: ['Event'], size: 99, ...filter })));
  expect(found.map(({ totalRecords }) => totalRecords < all)).toEqual(narrowed.map(() => true));
  // The expected list is seven times true and then false: the first seven filters must find
  // something, and only the start date in 2100, the last one, must find nothing.
  expect(found.map(({ totalRecords }) => totalRecords > 0)).toEqual([...narrowed.slice(1).map(() => true), false]);
});

it('returns the sessions of every event', async () => {
  const { content } = await summaries({ type: ['Event'], size: 99 });
  const read = GetDetails.Transformers.transformGetDetailResponseApiDtoToDomain;
  for (const { id } of content) {
    const { data } = read(await parent.post(GetDetails.route, { id, language: 'EN' }));
    const venues = data instanceof EventApiDomain ? (data.eventVenues ?? []) : [];
    // Details that are not an event leave an empty list here, which fails the check as well. One
    // venue with a name and a dated first session is enough.
    expect(
      venues.map(({ venueName, eventSessions }) => Boolean(venueName && eventSessions?.[0]?.time?.startDate)),
    ).toContain(true);
  }
});

describe('the services directory', () => {
  const search = (body: object) => parent.post('content/api/v1/searchEServices', body);

  it('finds services by words of any language, page by page', async () => {
    expect((await search({ term: 'passport renew' })).data.results).toMatchObject([{ contentId: 'passport' }]);
    expect((await search({ term: '护照' })).data.totalRecords).toBe(2);
    const { results, totalRecords } = (await search({ term: 'a' })).data;
    expect([results.length, totalRecords > 40]).toEqual([20, true]);
    // The rest from position 40 has to fit into one page of 20, so this needs 41 to 60 services
    // that contain an "a".
    expect((await search({ term: 'a', from: 40, size: 20 })).data.results).toHaveLength(totalRecords - 40);
  });

  it('lists recently opened services without duplicates, the latest first', async () => {
    const [service] = (await search({ term: 'passport renew' })).data.results;
    // Saves by uuid and by content id alike. The passport is opened twice and must move to the
    // front instead of appearing twice.
    for (const uuid of [service.uuid, 'family-grant', service.uuid]) {
      await parent.post('content/api/v1/saveEServiceRecentAccess', { uuid });
    }
    const { data } = await parent.get('content/api/v1/queryEServiceRecentAccess');
    // The preschool is not opened in this test, so it has to be in the parent's list from the
    // start.
    expect(data.eserviceRecentAccess.map(({ title }: { title: string }) => title)).toEqual([
      'Renew your passport',
      'Apply for the family grant',
      'Find a preschool',
    ]);
  });
});

it("recommends articles that match the user's interests first", async () => {
  const wishes = { language: 'EN', type: ['Resource'], size: 2, categories: ['Health'], targetAudiences: ['Seniors'] };
  const { data } = Content.Transformers.transformContentResponseApiDtoToDomain(
    await parent.post(Content.route, wishes),
  );
  expect(data.content.map(({ categories }) => categories?.includes('Health'))).toEqual([true, true]);
});
