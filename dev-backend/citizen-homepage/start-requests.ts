import { Hono } from 'hono';
import { FetchCasesFromZvqz } from '../../contracts/municipal-feedback/case-routes';
import { answer, forKnown } from '../answers';
import type { BackendState } from '../state';

/** When the home page opens, the app asks the backend to fetch news from other services. This backend has none. */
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
