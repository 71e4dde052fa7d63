/*
 * Checks the validation rules of the feedback and e-mail requests with a table of cases. A row
 * starts from a valid sample, may change a field or two, and lists the paths of the fields that
 * should fail. An empty list means that the record is valid.
 */
import { expect, it } from 'vitest';
import { type Class, sampleJwdxqb, validateRecord } from '../core';
import { CreateEmailRequestApiDomain } from './email';
import {
  CreateAppFeedbackRequestApiDomain,
  CreateAppRatingFeedbackRequestApiDomain,
  CreateWebFeedbackRequestApiDomain,
} from './feedback';

const email = 'MAREN@POST.EXAMPLE';
const feedback = { subject: 'TECHNICAL_ISSUE', message: 'It stops.', email, ktwxxqb: sampleJwdxqb() };
/**
 * The null `name` shows that an optional text accepts null too, since the row for this sample
 * expects no failures.
 */
const rating = { subject: 'APP_RATING', message: 'Too slow', name: null, rating: 2, serviceType: 'QEL_AA' };
const web = { ...feedback, captchaToken: 'c', mobileNo: '81234567' };
const mail = { to: ['a@b.example'], subject: 's', html: '<p>Hello</p>' };
/**
 * Returns a copy in which the field is undefined, so the shared sample stays intact for the other
 * rows.
 */
const without = (record: object, field: string) => ({ ...record, [field]: undefined });

it.each<[string, Class, object, string[]]>([
  ['500 characters', CreateAppFeedbackRequestApiDomain, { ...feedback, message: 'x'.repeat(500) }, []],
  ['501 characters', CreateAppFeedbackRequestApiDomain, { ...feedback, message: 'x'.repeat(501) }, ['message']],
  ['an empty message', CreateAppFeedbackRequestApiDomain, { ...feedback, message: '' }, ['message']],
  ['an HTML tag', CreateAppFeedbackRequestApiDomain, { ...feedback, message: 'It <b>stops</b>.' }, ['message']],
  ['a long name', CreateAppFeedbackRequestApiDomain, { ...feedback, name: 'x'.repeat(256) }, ['name']],
  [
    'an unknown subject and an invalid e-mail address',
    CreateAppFeedbackRequestApiDomain,
    { ...feedback, subject: 'PRAISE', email: 'm' },
    ['subject', 'email'],
  ],
  ['an unknown audience', CreateAppFeedbackRequestApiDomain, { ...feedback, serviceType: 'QEL' }, ['serviceType']],
  ['a rating', CreateAppRatingFeedbackRequestApiDomain, rating, []],
  ['a rating without score', CreateAppRatingFeedbackRequestApiDomain, without(rating, 'rating'), ['rating']],
  ['the web form', CreateWebFeedbackRequestApiDomain, web, []],
  ['the web form without phone number', CreateWebFeedbackRequestApiDomain, without(web, 'mobileNo'), ['mobileNo']],
  ['an e-mail', CreateEmailRequestApiDomain, mail, []],
  ['a sender with a name', CreateEmailRequestApiDomain, { ...mail, from: 'Kindora <post@kindora.es>' }, []],
  [
    'invalid addresses',
    CreateEmailRequestApiDomain,
    { ...mail, from: 'Kindora', to: [...mail.to, 'a@b'] },
    ['from', 'to'],
  ],
])('%s has these invalid fields: $3', async (_, Record, plain, expected) => {
  // The rules belong to the class, so the plain object becomes an instance first.
  const failures = await validateRecord(new Record(plain as never));
  // Sorting both lists keeps the order of the failures out of the comparison: `['subject',
  // 'email']` is compared as `['email', 'subject']`.
  expect(failures.map(({ path }) => path).sort()).toEqual(expected.sort());
});
