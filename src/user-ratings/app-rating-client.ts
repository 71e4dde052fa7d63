import {
  CreateAppRatingFeedback,
  type CreateAppRatingFeedbackRequestApiDomain,
} from '@contracts/notification/feedback';
import { AsyncAuth } from '@/auth/async-auth';
import { callOperation } from '@/shared/requests/call-operation';

/** Ends once the service has taken the feedback; fails when the user gives up. */
export async function submitAppRatingFeedback(body: CreateAppRatingFeedbackRequestApiDomain): Promise<void> {
  await AsyncAuth.create((token) =>
    callOperation(CreateAppRatingFeedback, {
      token,
      body,
      convert: CreateAppRatingFeedback.Transformer.transformCreateAppRatingFeedbackResponseApiDtoToDomain,
      orNull: true,
    }),
  )
    .options({ showLoadingModal: true })
    .useCommonErrorHandler()
    .execute();
}
