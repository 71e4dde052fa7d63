import { Hono } from 'hono';
import { FetchCasesFromZvqz } from '../../contracts/municipal-feedback/case-routes';
import { answer, forKnown } from '../answers';
import type { BackendState } from '../backend';

/** What the home page has other services do when it opens. Here there is nothing for them to bring over. */
export const homeStartRouter = (state: BackendState) =>
  new Hono()
    .post(
      '/birth-registration-v2/api/applications/application-status/crq/update-status/v1',
      forKnown(state, (context) => answer(context, {})),
    )
    .get(
      FetchCasesFromZvqz.route,
      forKnown(state, (context) => answer(context, {})),
    );
