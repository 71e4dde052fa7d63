import {
  CreateAppRatingFeedback,
  type CreateAppRatingFeedbackRequestApiDomain,
} from '@contracts/notification/feedback';
import { AsyncAuth } from '@/auth/async-auth';
import { callOperation } from '@/shared/requests/call-operation';
import { isTextTaken } from './is-text-taken';

/** Sends the feedback. False if the service refuses its text. Throws if the user gives up after another error. */
export async function submitAppRatingFeedback(body: CreateAppRatingFeedbackRequestApiDomain): Promise<boolean> {
  const isTaken = await AsyncAuth.create((token) =>
    isTextTaken(body.message, () =>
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
  return isTaken !== false;
}
