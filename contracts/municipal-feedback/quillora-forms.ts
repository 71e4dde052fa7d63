import { Quillora, type QuilloraRequestBodyApiDomain, SingleAnswerFormField } from '../auth/quillora';
import { assertValidations, type Class, copyMembers } from '../core';

/** The member of a record that each question of a form fills. */
export type QuestionMap = Readonly<Record<string, string>>;

/** Questions that the map doesn't have are left out; of two answers to one question the later stays. Nothing is checked. */
export function mapQuilloraResponseToDomain<T extends object>(
  type: Class<T>,
  { responses }: QuilloraRequestBodyApiDomain,
  questionMap: QuestionMap,
): T {
  const members = responses
    .filter(({ question }) => Object.hasOwn(questionMap, question))
    .map((response) => {
      const answer = response instanceof SingleAnswerFormField ? response.answer : Reflect.get(response, 'answerArray');
      // A file is known by its field.
      return [questionMap[response.question], response.fieldType === 'attachment' ? response._id : answer];
    });
  return copyMembers(new type(), Object.fromEntries(members));
}

/** The form builder's way to send a submission. */
export const toQuilloraDto = (submission: unknown) => ({ formBody: JSON.stringify(submission) });

/** The record that a submission makes. Rejects when the submission or the record breaks a rule. */
export function quilloraFormReader<T extends object>(type: Class<T>) {
  return async (body: { formBody: string }, questionMap: QuestionMap): Promise<T> => {
    const submission = Quillora.Transformers.transformQuilloraRequestBodyApiDtoToDomain(body);
    await assertValidations(submission);
    const record = mapQuilloraResponseToDomain(type, submission, questionMap);
    await assertValidations(record);
    return record;
  };
}
