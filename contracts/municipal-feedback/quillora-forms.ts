import { Quillora, type QuilloraRequestBodyApiDomain, SingleAnswerFormField } from '../auth/quillora';
import { assertValidations } from '../core';

/** Maps each question of a form to the member that its answer fills. */
export type QuestionMap = Readonly<Record<string, string>>;

/** Skips questions that aren't in the map. If a question has two answers, the later one wins. Nothing is validated. */
export function mapQuilloraResponseToDomain<T extends object>(
  type: new (members: Partial<T>) => T,
  { responses }: QuilloraRequestBodyApiDomain,
  questionMap: QuestionMap,
): T {
  const members = responses
    .filter(({ question }) => Object.hasOwn(questionMap, question))
    .map((response) => {
      const answer = response instanceof SingleAnswerFormField ? response.answer : Reflect.get(response, 'answerArray');
      // A file is identified by the id of its field.
      return [questionMap[response.question], response.fieldType === 'attachment' ? response._id : answer];
    });
  return new type(Object.fromEntries(members));
}

/** Converts a submission to the format in which the form builder sends it. */
export const toQuilloraDto = (submission: unknown) => ({ formBody: JSON.stringify(submission) });

/** Creates a converter from a submitted form to a record. It rejects if the submission or the record is invalid. */
export function quilloraFormReader<T extends object>(type: new (members: Partial<T>) => T) {
  return async (body: { formBody: string }, questionMap: QuestionMap): Promise<T> => {
    const submission = Quillora.Transformers.transformQuilloraRequestBodyApiDtoToDomain(body);
    await assertValidations(submission);
    const record = mapQuilloraResponseToDomain(type, submission, questionMap);
    await assertValidations(record);
    return record;
  };
}
