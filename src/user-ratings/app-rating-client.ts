/*
 * Sends feedback with the user's token, and gives the one failure that the user can mend, a
 * refused text, an error class of its own.
 */
import {
  CreateAppRatingFeedback,
  type CreateAppRatingFeedbackRequestApiDomain,
} from '@contracts/notification/feedback';
import { AsyncAuth } from '@/auth/async-auth';
import { callOperation } from '@/shared/requests/call-operation';
import { submitText } from './submit-text';

export class RefusedTextError extends Error {}

/** Sends the feedback. Throws a `RefusedTextError` if the service refuses its text. */
export async function submitAppRatingFeedback(body: CreateAppRatingFeedbackRequestApiDomain): Promise<void> {
  // `submitText` works inside the authenticated call, so a refusal becomes a plain `false` before
  // the common error handler could see it as an error.
  const isAccepted = await AsyncAuth.create((token) =>
    submitText(body.message, () =>
      callOperation(CreateAppRatingFeedback, {
        token,
        body,
        convert: CreateAppRatingFeedback.Transformer.transformCreateAppRatingFeedbackResponseApiDtoToDomain,
        orNull: true,
      }),
    ),
  )
    .options({ showLoadingModal: true })
    .useCommonErrorHandler()
    .execute();
  if (isAccepted === false) throw new RefusedTextError('The service has refused the text');
}
