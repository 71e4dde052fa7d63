/*
 * Checks which fields of the external CMS requests are rejected and with what message. Each row
 * gives a request class, a plain object and the expected messages by field path, where an empty
 * object means that the request is valid. The rows cover missing, empty and disallowed values, at
 * the top level as well as inside a nested item.
 */
import { expect, it } from 'vitest';
import { plainToInstance, validateRecord } from '../core';
import type { Class } from '../core/fields';
import * as CmsExternal from './cms-external';

const item = { contentId: 'c', source: 'XKQ' };
const kinds = 'should be of the following values: Benefit,Resource';

it.each<[Class, object, object]>([
  [CmsExternal.CMSExtDeleteArticleRequestQueriesApiDomain, { ...item, type: 'Benefit' }, {}],
  [CmsExternal.CMSExtDeleteArticleRequestQueriesApiDomain, { ...item, type: 'Event' }, { type: kinds }],
  [CmsExternal.CMSExtDeleteEventRequestQueriesApiDomain, { ...item, source: '' }, { source: 'should not be empty' }],
  [CmsExternal.CMSExtDeleteEventSessionRequestQueriesApiDomain, item, { eventSessionId: 'should not be missing' }],
  [CmsExternal.CMSExtUpdateArticleRequestBodyApiDomain, { article: { ...item, type: 'Resource' } }, {}],
  [
    CmsExternal.CMSExtUpdateArticleRequestBodyApiDomain,
    { article: { ...item, type: '' } },
    { 'article.type': 'should not be empty' },
  ],
  [CmsExternal.CMSExtUpdateEventRequestBodyApiDomain, {}, { event: 'should not be missing' }],
  [
    CmsExternal.CMSExtUpdateEventRequestBodyApiDomain,
    { event: { source: 'XKQ' } },
    { 'event.contentId': 'should not be missing' },
  ],
  [CmsExternal.CMSExtUpdateEventSessionRequestBodyApiDomain, { eventSession: { ...item, sessionId: 's' } }, {}],
  [
    CmsExternal.CMSExtUpdateEventSessionRequestBodyApiDomain,
    { eventSession: { ...item, eventSessionId: 's' } },
    { 'eventSession.sessionId': 'should not be missing' },
  ],
])('%o finds these invalid fields: $2', async (record, dto, wrong) => {
  // The rules are attached to the members of the class, so the plain object has to become an
  // instance first.
  const failures = await validateRecord(plainToInstance(record, dto));
  // Keyed by path, so the comparison doesn't depend on the order of the failures.
  expect(Object.fromEntries(failures.map(({ path, message }) => [path, message]))).toEqual(wrong);
});
