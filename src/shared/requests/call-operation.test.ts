import {
  ApiRecord,
  HttpMethod,
  ListOf,
  LocalDateClassTransformer,
  ServiceApi,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
} from '@contracts/core';
import { LocalDate } from '@js-joda/core';
import { beforeEach, expect, it, vi } from 'vitest';
import { isHttpError } from '@/base/async-errors';
import { Logger } from '@/base/logger';
import { answerRequests, type TestAnswer } from '@/testing/answer-requests';
import { Token } from '../storage/token-storage';
import { callOperation } from './call-operation';
import { errorPageFor } from './error-page';

class Visit extends ApiRecord<Visit> {
  @Transform(LocalDateClassTransformer) day?: LocalDate;
  @ListOf() notes!: string[];
}
class Visits extends ApiRecord<Visits> {
  @ListOf(() => Visit) visits!: Visit[];
}
class Answer extends ServiceResponseBodyApiDomain<Answer> {
  @Type(() => Visits) data?: Visits;
}
class ListAnswer extends ServiceResponseBodyApiDomain<ListAnswer> {
  @ListOf(() => Visit) data!: Visit[];
}
class Query extends ServiceRequestQueriesApiDomain<Query> {
  @Transform(LocalDateClassTransformer) from?: LocalDate;
}

const GetVisits = { method: 'GET', route: '/visits/api/v1' } as const;
const convert = toDomain(Answer);
const token = new Token('abc');

class AddVisit extends ServiceApi {
  readonly method = HttpMethod.POST;
  readonly internalPath = '/api/add';
  readonly path = '/visits/api/add';
  override readonly requestContentType = 'application/json';
}

beforeEach(() => void vi.spyOn(Logger, 'warn').mockImplementation(() => {}));

it('builds the request from every form of descriptor', async () => {
  const requests = answerRequests(() => ({ data: {} }));
  const byId = { ...GetVisits, method: 'Put', route: (id: string) => `visits/${encodeURIComponent(id)}` } as const;
  const USER = { method: 'GET', route: 'visits/mine' } as const;
  await callOperation(GetVisits, { token, query: new Query({ from: LocalDate.of(2024, 2, 29) }) });
  await callOperation(byId, { args: ['a/b'] });
  await callOperation({ basePath: '/visits', ...GetVisits, route: '/all' }, { segments: ['T01', 'a/b'] });
  await callOperation({ USER }, { headers: { 'X-Extra': '1' } });
  await callOperation(new AddVisit(), { body: new Query({ from: LocalDate.of(2024, 2, 29) }) });
  await callOperation(new AddVisit(), { method: 'DELETE' });
  expect(requests.map(({ method, address }) => `${method} ${address.replace(/^\w+:\/\/[^/]+/, '')}`)).toEqual([
    'GET /visits/api/v1?from=2024-02-29',
    'PUT /visits/a%2Fb',
    'GET /visits/all/T01/a%2Fb',
    'GET /visits/mine',
    'POST /visits/api/add',
    'DELETE /visits/api/add',
  ]);
  expect(requests[0]?.headers).toMatchObject({ Authorization: 'QELToken abc' });
  expect(requests[1]?.headers).not.toHaveProperty('Authorization');
  expect(requests[3]?.headers).toMatchObject({ 'X-Extra': '1' });
  expect(requests[4]).toMatchObject({ body: { from: '2024-02-29' }, headers: { 'Content-Type': 'application/json' } });
});

const page = { body: '<html>Welcome to our network</html>' };
const refused = { body: { errorCode: 'E1', errorMessage: 'Sorry' } };
const unreadable = 'HTTP_ERROR 200';
const asVisit = toDomain(Visit);

it.each<[string, TestAnswer, () => Promise<unknown>, unknown]>([
  ['an HTML page', page, () => callOperation(GetVisits, { convert }), unreadable],
  ['an HTML page without a converter', page, () => callOperation(GetVisits), unreadable],
  ['an HTML page instead of a list', page, () => callOperation(GetVisits, { convertEach: asVisit }), unreadable],
  ['an HTML page with `orNull`', page, () => callOperation(GetVisits, { convert, orNull: true }), unreadable],
  ['an empty answer', { body: '' }, () => callOperation(GetVisits, { convert }), unreadable],
  ['an empty answer without a converter', { body: '' }, () => callOperation(GetVisits), null],
  ['an error code with status 200', refused, () => callOperation(GetVisits), `${unreadable} E1`],
  ['an answer without data', { body: {} }, () => callOperation(GetVisits, { convert }), unreadable],
  ['null', { data: null }, () => callOperation(GetVisits, { convert }), unreadable],
  ['null with `orNull`', { data: null }, () => callOperation(GetVisits, { convert, orNull: true }), null],
  ['null instead of a list', { data: null }, () => callOperation(GetVisits, { convertEach: asVisit }), []],
  ['a record instead of a list', { data: {} }, () => callOperation(GetVisits, { convertEach: asVisit }), unreadable],
  [
    'null instead of a list, with a converter for the whole answer',
    { data: null },
    () => callOperation(GetVisits, { convert: toDomain(ListAnswer) }),
    [],
  ],
  ['a list instead of a record', { data: [] }, () => callOperation(GetVisits, { convert }), unreadable],
  ['a text instead of a record', { data: 'x' }, () => callOperation(GetVisits, { convertData: asVisit }), unreadable],
  ['a record without its list', { data: {} }, () => callOperation(GetVisits, { convert }), { visits: [] }],
  [
    'a record instead of a list within a record',
    { data: { visits: {} } },
    () => callOperation(GetVisits, { convert }),
    unreadable,
  ],
  [
    'null among the elements of lists',
    { data: { visits: [null, { notes: [null, 'x'] }] } },
    () => callOperation(GetVisits, { convert }),
    { visits: [{ notes: ['x'] }] },
  ],
  ['a list of nothing but null', { data: [null] }, () => callOperation(GetVisits, { convertEach: asVisit }), []],
  [
    'an invalid date',
    { data: [{ day: 'soon' }, { day: '2024-02-29', notes: ['x'] }] },
    () => callOperation(GetVisits, { convertEach: asVisit }),
    [
      { day: 'soon', notes: [] },
      { day: LocalDate.of(2024, 2, 29), notes: ['x'] },
    ],
  ],
])('handles %s', async (_, answer, call, expected) => {
  answerRequests(() => answer);
  const outcome = await call().catch(async (error) => {
    expect(await errorPageFor(error)).toBe('genericErrorPage');
    return isHttpError(error) && [error.type, error.httpCode, error.errorCode].filter(Boolean).join(' ');
  });
  expect(outcome).toEqual(expected);
});
