/*
 * Runs both form readers on submissions, most of them built with toQuilloraDto. The readers can
 * reject at two points: before the mapping, if the body is no valid submission, and after it, if
 * the resulting record breaks a rule of its class.
 */
import { expect, it } from 'vitest';
import { QuilloraCloseMissingPerson, QuilloraCreateMissingPerson, toQuilloraDto } from './index';

const { transformAndValidateQuilloraBodyDtoToCreateMissingPersonApiDomain: readOpening } =
  QuilloraCreateMissingPerson.Transformers;
const { transformAndValidateQuilloraBodyDtoToCloseMissingPersonApiDomain: readClosing } =
  QuilloraCloseMissingPerson.Transformers;

const questions = { Case: 'caseId', Officer: 'createdBy', Town: 'township', Picture: 'imageDataKey', By: 'closedBy' };
const field = (question: string, answer: string, fieldType = 'shorttext') => ({
  _id: `id-${question}`,
  question,
  fieldType,
  answer,
});
/**
 * Case is answered twice, and the later c-1 must win. Ordinary objects inherit the name toString,
 * so that question is skipped only because the reader looks at the map's own keys.
 */
const opening = [
  field('Case', 'c-0'),
  field('Case', 'c-1'),
  field('Officer', 'maren@post.example', 'email'),
  field('Town', 'Dorvane'),
  field('Picture', 'ivo.png', 'attachment'),
  field('toString', 'unasked'),
];

it('maps known questions to a record, with the latest answer and the id of a file', async () => {
  const record = await readOpening(toQuilloraDto({ responses: opening }), questions);
  expect({ ...record }).toEqual({
    caseId: 'c-1',
    createdBy: 'maren@post.example',
    township: 'Dorvane',
    imageDataKey: 'id-Picture',
  });
  expect(record).toBeInstanceOf(QuilloraCreateMissingPerson.Domain.CreateMissingPersonFormApiDomain);
});

/**
 * Without a single answer, the whole array reaches caseId and fails its string rule.
 */
const several = { _id: 'id-Case', question: 'Case', fieldType: 'checkbox', answerArray: ['c-1', 'c-2'] };

// The empty submission fails before the mapping, so caseId and closedBy aren't reported.
it.each([
  ['an unanswered question', [field('Case', 'c-1')], [{ path: 'closedBy' }]],
  ['several answers for one text', [several, field('By', 'maren@post.example')], [{ path: 'caseId' }]],
  ['a submission without answers', [], [{ path: 'responses' }]],
])('rejects %s', async (_, responses, failures) => {
  await expect(readClosing(toQuilloraDto({ responses }), questions)).rejects.toMatchObject(failures);
});

it('rejects a body that is not a submission', async () => {
  // The first body isn't JSON; the others parse but contain no responses.
  for (const formBody of ['<html>', 'null', '5', '[]', '{}']) {
    await expect(readClosing({ formBody }, questions)).rejects.toBeDefined();
  }
});
