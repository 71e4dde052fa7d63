import { type Context, Hono } from 'hono';
import { CreateAppFeedbackV2, CreateAppRatingFeedback } from '../../contracts/notification/feedback';
import { answer, forKnown, validBody } from '../answers';
import type { BackendState } from '../state';

/** Accepts feedback about the app if it follows the contract. */
export function feedbackRouter(state: BackendState) {
  const takes = (read: (body: unknown) => object) =>
    forKnown(state, async (context: Context) => {
      await validBody(context, read);
      return answer(context, {});
    });
  return new Hono()
    .post(CreateAppFeedbackV2.route, takes(CreateAppFeedbackV2.Transformer.transformAppFeedbackRequestApiDtoToDomain))
    .post(
      CreateAppRatingFeedback.route,
      takes(CreateAppRatingFeedback.Transformer.transformAppRatingFeedbackRequestApiDtoToDomain),
    );
}
