/*
 * Checks that content requests and responses keep their meaning when they are converted, validated
 * and written back. The tests call the public converters with small plain objects and compare
 * classes, dates and messages. Together they fix the choice of class by `type`, the limits of the
 * filters, the fallback between languages and the survival of undeclared members.
 */
import { LocalDate, LocalTime } from '@js-joda/core';
import { describe, expect, it } from 'vitest';
import { instanceToPlain, validateRecord } from '../core';
import { GetDetails } from './content-details';
import { ArticleApiDomain, ContentFiltersApiDomain, EServiceApiDomain } from './content-records';
import { EventSummaryApiDomain, GetSummaries } from './content-summaries';
import { GetEServiceGroupDetail } from './eservice-groups';
import { GetEServicesByContentIds, GetEServicesByIds } from './eservice-lookups';
import { GetEServiceRecentAccess } from './recent-accesses';
import { GetEServiceRecentSearch } from './recent-searches';
import { GetRecommendedSummaries } from './recommended-content';
import { QELTranslation } from './translation';

/**
 * Joins the path and message of each failure, such as 'lat: should be a latitude', so that one
 * string in a table row checks both.
 */
const failures = async (record: object) =>
  (await validateRecord(record)).map(({ path, message }) => `${path}: ${message}`);

// A text in the requested language wins, so 'MS' gives 'Bas' and not 'Bus'. Chinese doesn't stand
// in for a missing Malay text, which gives undefined. A missing translation gives null instead,
// and `toBe` tells the two apart.
it.each([
  [{ EN: 'Bus', ZH: '' }, 'ZH', 'Bus'],
  [{ ZH: '巴士' }, 'MS', undefined],
  [{ EN: 'Bus', MS: 'Bas' }, 'MS', 'Bas'],
  [undefined, 'EN', null],
] as const)('returns the text of %j in %s', (translation, language, text) => {
  expect(QELTranslation.get(translation, language)).toBe(text);
});

describe('a page of summaries', () => {
  const read = GetSummaries.Transformers.transformGetSummariesResponseApiDtoToDomain;
  const event = { type: 'Event', id: 'e', title: 'Fair', isMultiLocation: true, startDate: '2024-05-01', priceMin: 5 };

  it('converts each item to the class for its type, in order', () => {
    const service = { type: 'EService', action: { route: 'webViewModal' } };
    // The mixed order, with articles in second and fourth place, shows that the class depends on
    // the item and not on its position.
    const { data } = read({ data: { content: [event, { type: 'Benefit' }, service, { type: 'Resource' }] } });
    const [fair] = data.content;
    // Compares constructors, because an item of the wrong class could still have the expected
    // members.
    expect(data.content.map((item) => item.constructor)).toEqual([
      EventSummaryApiDomain,
      ArticleApiDomain,
      EServiceApiDomain,
      ArticleApiDomain,
    ]);
    // Months count from 1 in `LocalDate`, so '2024-05-01' is `of(2024, 5, 1)`. The price has no
    // transform and stays the number 5.
    expect(fair).toMatchObject({ startDate: LocalDate.of(2024, 5, 1), priceMin: 5 });
  });

  it('is rejected if an item has an unknown type', () => {
    // The first item is valid, so this shows that one bad item rejects the page. 'Guide' is a
    // declared content type, but the table for summaries has no class for it.
    expect(() => read({ data: { content: [event, { type: 'Guide' }] } })).toThrow('Not implemented');
  });
});

describe('an event with its sessions', () => {
  const { transformGetDetailResponseApiDtoToDomain: read, transformGetDetailResponseDataApiDomainToDto: write } =
    GetDetails.Transformers;
  // Combines the date, the time and the list of dates, which go through three different
  // transforms, with a plain `rrule` that goes through none.
  const session = {
    sessionId: 's1',
    time: { startDate: '2024-05-01', startTime: '09:30', excludedDates: ['2024-05-08'], rrule: 'FREQ=WEEKLY' },
  };
  // The second venue has no sessions, which covers a nested member that is absent.
  const event = { id: 'e', type: 'Event', title: 'Fair', eventVenues: [{ eventSessions: [session] }, { desc: 'x' }] };

  it('is read with its dates and written back unchanged', () => {
    const { data } = read({ data: event });
    // Narrows the type for the lines below: `data` is optional, and an article has no
    // `eventVenues`.
    if (!data || !('eventVenues' in data)) throw new Error('no event');
    expect(data.eventVenues?.[0]?.eventSessions?.[0]?.time).toMatchObject({
      startTime: LocalTime.of(9, 30),
      excludedDates: [LocalDate.of(2024, 5, 8)],
    });
    // Each date and time must return to its original text, such as '09:30'. `toEqual` ignores
    // members that are undefined, so the absent ones do no harm.
    expect(write(data)).toEqual(event);
  });

  // The first two types are declared but have no class in the table for details. The last one
  // stands for a record without a type.
  it.each(['EService', 'Guide', undefined])('is rejected if its type is %s', (type) => {
    expect(() => read({ data: { type } })).toThrow('Not implemented');
  });
});

describe('requests', () => {
  const RecommendedRequest = GetRecommendedSummaries.Domain.GetRecommendedSummariesRequestApiDomain;
  const ByIds = GetEServicesByIds.Transformers;
  const byContentIds = GetEServicesByContentIds.Transformers.transformGetEServicesByContentIdsRequestBodyApiDtoToDomain;
  const recentAccesses = GetEServiceRecentAccess.Domain.QueryEServiceRecentAccessRequestApiDomain;

  // The bounds count as valid: latitude -90 and longitude 180 pass, while 91 fails. A distance may
  // have decimals but can't go below 0, whereas `size` must be whole, so 2.5 fails. Rows that use
  // a converter start from plain objects, as a received request does.
  it.each([
    [new ContentFiltersApiDomain(), []],
    [new ContentFiltersApiDomain({ distance: '2.56', lat: '-90', lng: '180' }), []],
    [new ContentFiltersApiDomain({ distance: '' }), ['distance: should be a number']],
    [new ContentFiltersApiDomain({ distance: '-1' }), ['distance: should be more than or equals to 0']],
    [new ContentFiltersApiDomain({ lat: '91' }), ['lat: should be a latitude']],
    [new RecommendedRequest({ language: 'EN', size: 2.5 }), ['size: should be an integer']],
    [
      ByIds.transformGetEServicesByIdsRequestQueryApiDtoToDomain({ language: 'EN', ids: '' }),
      ['ids: should not be empty'],
    ],
    [byContentIds({ eservices: [] }), ['eservices: should not be empty']],
    [byContentIds({ eservices: [{ contentId: 'a', source: '' }] }), ['eservices.0.source: should not be empty']],
    [new recentAccesses(), []],
  ])('%o has these invalid fields: $1', async (request, expected) => {
    // Compares the full list, so an unexpected extra failure breaks a row as well as a missing
    // one.
    expect(await failures(request)).toEqual(expected);
  });

  it('send several ids in one query value', () => {
    const query = new GetEServicesByIds.Domain.GetEServicesByIdsRequestQueryApiDomain({
      language: 'EN',
      ids: ['a', 'b'],
    });
    expect(ByIds.transformGetEServicesByIdsRequestQueryApiDomainToDto(query)).toEqual({ language: 'EN', ids: 'a,b' });
  });

  it('ask for recent accesses in English by default', () => {
    // The second record shows that a given language replaces the default.
    expect([new recentAccesses().language, new recentAccesses({ language: 'MS' }).language]).toEqual(['EN', 'MS']);
  });
});

it('writes a stored recent search in the format of the app', () => {
  const { transformQueryEServiceRecentSearchResponseEntityDataToDomain: read } = GetEServiceRecentSearch.Transformers;
  // The first entry has both a Malay and a Chinese title, and the Malay one is expected. It also
  // shows that `eserviceUuid` becomes `uuid`.
  const stored = read({
    eserviceRecentSearch: [
      { eserviceUuid: 'u1', titleEn: '', titleMs: 'Cukai', titleZh: '税', contentId: 'c1' },
      { eserviceUuid: 'u2', titleEn: '', titleMs: '', titleZh: '', titleTa: '' },
    ],
  });
  expect(instanceToPlain(stored)).toEqual({
    eserviceRecentSearch: [{ uuid: 'u1', title: 'Cukai', contentId: 'c1' }, { uuid: 'u2' }],
  });
});

it('keeps every member of a group of services', () => {
  const { transformGetEServiceGroupDetailResponseApiDtoToDomain: read } = GetEServiceGroupDetail.Transformers;
  // `colour` isn't declared in the class for a group, so it shows that reading keeps unknown
  // members. The nested section and service must come through intact too.
  const group = { id: 'g', name: 'Housing', colour: 'red', subGroups: [{ name: 'Rent', services: [{ id: 's' }] }] };
  // The spread copies the members into a plain object, so the comparison is about content and not
  // about the class.
  expect({ ...read({ eserviceGroup: group }).eserviceGroup }).toEqual(group);
});
