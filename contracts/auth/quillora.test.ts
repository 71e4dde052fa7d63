import { expect, it } from 'vitest';
import { validateRecord } from '../core';
import { BaseFormField, MultipleAnswerFormField, Quillora, SingleAnswerFormField } from '.';

const read = (responses: unknown) =>
  Quillora.Transformers.transformQuilloraRequestBodyApiDtoToDomain({ formBody: JSON.stringify({ responses }) });
const field = (fieldType: string, more: object) => ({ _id: fieldType, question: 'Which?', fieldType, ...more });

it('converts each field to the class for its type', async () => {
  const responses = [
    field('checkbox', { answerArray: ['one', ['two', 'three']] }),
    field('email', { answer: 'mei@example.com' }),
    field('attachment', { answer: '' }),
    field('unheard-of', {}),
  ];
  const body = read(responses);
  const classes = [MultipleAnswerFormField, SingleAnswerFormField, SingleAnswerFormField, BaseFormField];
  for (const [index, type] of classes.entries()) expect(body.responses[index]).toBeInstanceOf(type);
  expect(body.responses[3]).not.toBeInstanceOf(SingleAnswerFormField);
  expect(body.responses).toEqual(responses);
  expect(await validateRecord(body)).toEqual([]);
});

it.each([
  ['responses', []],
  ['responses.0.question', [field('email', { answer: 'a', question: '' })]],
  ['responses.0.isHeader', [field('email', { answer: 'a', isHeader: 'true' })]],
  ['responses.0.answer', [field('email', { answer: 1 })]],
  ['responses.0.answerArray', [field('checkbox', { answerArray: [1] })]],
])('rejects a submission with invalid %s', async (path, responses) => {
  expect(await validateRecord(read(responses))).toMatchObject([{ path }]);
});
