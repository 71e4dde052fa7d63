/*
 * Tests search, histogram and details through the routes of a started backend. They compare the
 * answers with each other instead of with fixed numbers: pages with the whole list, bars with
 * searches, and details with the codes found. Changes to the generated centres therefore seldom
 * break them.
 */
import { beforeEach, expect, it } from 'vitest';
import {
  PreschoolChildCitizenship,
  PreschoolLevel,
  PreschoolSortType,
  PreschoolType,
} from '../../contracts/preschool/preschool-enumerations';
import { GetBinCounts, GetDetailsByCentreCode, SearchByLocation } from '../../contracts/preschool/preschool-search';
import { startBackend } from '../testing/start-backend';

/**
 * Shared by the search and the histogram. The minimum of 0 lets centres without a known fee
 * through, and as there is no paginator, the whole list comes back.
 */
const question = {
  location: { lat: 1.332, lng: 103.848 },
  radius: 2000,
  sortOption: { type: PreschoolSortType.FEE, ascending: true },
  filters: {
    level: PreschoolLevel.N1,
    types: [PreschoolType.CHILDCARE_CENTRE],
    childCitizenship: PreschoolChildCitizenship.SC,
    feeRange: { min: 0 },
    foods: [],
    motherTongues: [],
    transportation: false,
    histogramFeeRange: { min: 0, max: 3000 },
    histogramBinInterval: 200,
  },
};

let parent: ReturnType<ReturnType<typeof startBackend>['as']>;
// Each test gets a backend of its own, so nothing carries over from one to the next.
beforeEach(() => {
  parent = startBackend().as('parent');
});

async function search(changes: object = {}) {
  const { data } = await parent.post(SearchByLocation.route, { ...question, ...changes });
  const { preschoolList, metadata } = SearchByLocation.Transformers.transformResponseApiDtoToDomain({ data }).data;
  // Takes the highest price of each centre, the same value by which the backend sorts. A centre
  // without prices gives -Infinity here.
  const fees = preschoolList.map((it) => Math.max(...it.services.flatMap(({ prices }) => prices.map((p) => p.price))));
  return { codes: preschoolList.map((it) => it.centreCode), fees, total: metadata.totalResultSize };
}

it('returns the same centres page by page as in one list, the cheapest first', async () => {
  const all = await search();
  const pages = [1, 2].map((page) => search({ paginator: { page, pageSize: 20 } }));
  const [first, second] = await Promise.all(pages);
  expect([...(first?.codes ?? []), ...(second?.codes ?? [])]).toEqual(all.codes);
  expect([first?.total, first?.codes.length]).toEqual([all.codes.length, 20]);
  // Leaves out the centres without prices, whose -Infinity at the end of the list would spoil the
  // comparison.
  const known = all.fees.filter(Number.isFinite);
  expect(known).toEqual([...known].sort((a, b) => a - b));
});

it('counts as many centres for each bar of the histogram as a search for its fees finds', async () => {
  const { data } = await parent.post(GetBinCounts.route, question);
  const answer = GetBinCounts.Transformers.transformGetBinCountsResponseApiDtoToDomain({ data });
  const { histogramBinCounts: bins = [] } = answer.data;
  expect(bins.length).toBeGreaterThan(4);
  for (const { binLowerLimit: min, count } of bins) {
    // A centre without a fee counts as 0 in a search but is missing from the histogram, so the
    // first bar asks for at least 1. The 199.99 keeps out fees that begin the next bar: bar 600
    // covers 600 to 799.99.
    const { total } = await search({
      filters: { ...question.filters, feeRange: { min: min || 1, max: min + 199.99 } },
    });
    expect(total).toBe(count);
  }
});

it('returns the details of every centre in the results, and 404 for an unknown one', async () => {
  // A radius of 50 km takes in far more centres than the usual 2 km, but the other filters still
  // apply.
  const { codes } = await search({ radius: 50_000 });
  for (const code of codes) {
    const { data } = await parent.get(`${GetDetailsByCentreCode.route}/${code}`);
    expect(data.centreCode).toBe(code);
  }
  expect((await parent.get(`${GetDetailsByCentreCode.route}/nowhere`)).status).toBe(404);
});
