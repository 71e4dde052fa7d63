import { type Context, Hono } from 'hono';
import { assertValidations } from '../../contracts/core';
import { CreateAppFeedbackV2, CreateAppRatingFeedback } from '../../contracts/notification/feedback';
import { answer, forKnown, refuse } from '../answers';
import type { BackendState } from '../backend';

/** Takes what people write about the app, if it keeps to the contract. */
export function feedbackRouter(state: BackendState) {
  const takes = (read: (body: unknown) => object) =>
    forKnown(state, async (context: Context) => {
      try {
        await assertValidations(read(await context.req.json()));
      } catch (error) {
        return refuse(context, 400, 'SYS_INVALID_PARAM', String(error));
      }
      return answer(context, {});
    });
  return new Hono()
    .post(CreateAppFeedbackV2.route, takes(CreateAppFeedbackV2.Transformer.transformAppFeedbackRequestApiDtoToDomain))
    .post(
      CreateAppRatingFeedback.route,
      takes(CreateAppRatingFeedback.Transformer.transformAppRatingFeedbackRequestApiDtoToDomain),
    );
}
