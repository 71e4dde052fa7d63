/*
 * Answers one GET route with settings for the app: whether this person sees the developer menu,
 * and which web page may appear between two screens. The route uses forKnown, so it also answers a
 * known person whose session has ended.
 */
import { Hono } from 'hono';
import { GetSegmentations } from '../../contracts/personalise/segmentation';
import { answer, forKnown } from '../answers';
import type { BackendState } from '../state';

const { GetSegmentationResponseDataApiDomain } = GetSegmentations.Domain;

/** Staff may open the developer menu. The page between two tabs appears only if the flag NAV_WEBVIEW_TOGGLE is on. */
export const segmentationRouter = (state: BackendState) =>
  new Hono().get(
    `/${GetSegmentations.route}`,
    forKnown(state, (context, { person }) => {
      // The link takes its scheme, host and port from the request, so it leads back to the address
      // at which the client reached this backend.
      const { origin } = new URL(context.req.url);
      const data = new GetSegmentationResponseDataApiDomain({
        DEV_MENU: { show: person.isStaff === true },
        NAV_WEBVIEW: [
          {
            prevScreen: 'citizenHomepage',
            nextScreen: 'digitalServiceLandingPage',
            webviewLink: `${origin}/services/open-day`,
            webviewTitle: 'Open day',
          },
        ],
      });
      return answer(context, GetSegmentations.Transformers.transformGetSegmentationResponseDataApiDomainToDto(data));
    }),
  );
