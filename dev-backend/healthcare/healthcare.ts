import { type Context, Hono } from 'hono';
import { getChildMedicalAppointments, getImmunisations } from '../../contracts/healthcare';
import { answer, forSignedIn, refuse, valid } from '../answers';
import { childrenOf, type KnownChild } from '../person-data/person-records';
import type { BackendState } from '../state';
import { immunisationsOf } from './immunisations';
import { medicalAppointmentsOf } from './medical-appointments';

/** Query parameters arrive as text. */
const readQuery = ({ req }: Context) => {
  const { count, offset, ...rest } = req.query();
  return { ...rest, ...(count && { count: Number(count) }), ...(offset && { offset: Number(offset) }) };
};

/** Serves the health board's records about the children of the signed-in person. */
export function healthcareRouter(state: BackendState) {
  const forParent = (
    numberIn: (context: Context) => string | undefined,
    handler: (context: Context, child: KnownChild) => Response | Promise<Response>,
  ) =>
    forSignedIn(state, (context, { person }) => {
      const child = childrenOf(person).find((it) => it.birthCertificateNumber === numberIn(context));
      return child ? handler(context, child) : refuse(context, 403, 'SYS_UNAUTHORISED', 'Not a child of this person');
    });

  return new Hono()
    .get(
      `${getImmunisations.route}/:childUid`,
      forParent(
        (context) => context.req.param('childUid'),
        (context, child) => {
          const { transformGetImmunisationsResponseDataApiDomainToDto: write } = getImmunisations.Transformer;
          return answer(context, immunisationsOf(child).map(write));
        },
      ),
    )
    .get(
      getChildMedicalAppointments.route,
      forParent(
        (context) => context.req.query('childUid'),
        async (context, child) => {
          const { Transformer, Domain } = getChildMedicalAppointments;
          const read = Transformer.transformGetChildMedicalAppointmentsRequestQueryApiDtoToDomain;
          const { fromDate, toDate, sort, offset = 0, count = 20 } = await valid(context, read(readQuery(context)));
          const found = medicalAppointmentsOf(child).filter(
            ({ dateTime }) => !(fromDate && dateTime.isBefore(fromDate)) && !(toDate && dateTime.isAfter(toDate)),
          );
          if (sort === 'DESC') found.reverse();
          const data = new Domain.GetChildMedicalAppointmentsResponseDataApiDomain({
            appointments: found.slice(offset, offset + count),
          });
          return answer(context, Transformer.transformGetChildMedicalAppointmentsResponseDataApiDomainToDto(data));
        },
      ),
    );
}
