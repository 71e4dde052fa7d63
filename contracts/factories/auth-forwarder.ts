import { MultipleAnswerFormField, QuilloraRequestBodyApiDomain, SingleAnswerFormField } from '../auth/quillora';
import { Builder, type FluentBuilder } from './builder';
import { SampleContact } from './sample-values';

/** A submitted form with several types of fields. */
export const quilloraRequestBuilder = (): FluentBuilder<QuilloraRequestBodyApiDomain> =>
  Builder(QuilloraRequestBodyApiDomain).responses([
    new MultipleAnswerFormField({
      _id: '1',
      question: 'question1',
      answerArray: ['answer 1'],
      fieldType: 'checkbox',
    }),
    new SingleAnswerFormField({ _id: '2', question: 'question2', answer: SampleContact.email, fieldType: 'email' }),
    new SingleAnswerFormField({ _id: '3', question: 'question3', answer: 'image.jpg', fieldType: 'attachment' }),
  ]);
