import { Hono } from 'hono';
import { GetRqwBenefits } from '../../contracts/rqw';
import { answer, forSignedIn, validBody } from '../answers';
import { escaped } from '../html';
import { page } from '../outside/layout';
import { leaflet } from '../outside/leaflet';
import type { BackendState } from '../state';
import { benefitsOf } from './family-benefits';

/** Turns "/family-portals/parental-leave/schemes/maternity-leave" into "Maternity leave". */
const titleOf = (path: string) =>
  (path.split('/').at(-1) ?? '').replaceAll('-', ' ').replace(/^./, (letter) => letter.toUpperCase());

/** Calculates the benefits that a family may get, and serves the web pages about them. */
export function rqwRouter(state: BackendState) {
  const { Transformer } = GetRqwBenefits;
  return new Hono()
    .post(
      GetRqwBenefits.route,
      forSignedIn(state, async (context) => {
        const request = await validBody(context, Transformer.transformGetRqwBenefitsRequestApiDtoToDomain);
        const childrenBenefits = request.children.map((child) => ({
          order: child.order,
          benefits: benefitsOf(child, request),
        }));
        return answer(context, { childrenBenefits });
      }),
    )
    .get('/go/family-support', (context) => context.redirect('/family-portals/support/enhanced-support'))
    .get('/family-portals/support/booklet.pdf', (context) =>
      context.body(leaflet(), 200, { 'content-type': 'application/pdf' }),
    )
    .get('/family-portals/*', (context) => {
      const title = escaped(titleOf(context.req.path));
      const body = `<h1>${title}</h1><p>All about it at every family centre, on weekdays from nine to five.</p>`;
      return context.html(page('Ministry of Families', { title, body }));
    });
}
