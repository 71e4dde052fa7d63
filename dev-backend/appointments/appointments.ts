/*
 * Answers requests about appointments: the unread count, a person's own list, the list of one of
 * their children, the read mark, and agency logos as pictures. The records are created once, when
 * the router is built, and looked up by an owner's key, which is the person's key or a child's
 * birth certificate number. The handlers for counts and lists narrow the owner's two lists by
 * type, and the lists are then cut into a page and given absolute addresses. Marking an
 * appointment as read changes the record in memory, so later counts reflect it.
 */
import { type Context, Hono } from 'hono';
import { AppointmentType } from '../../contracts/appointment/appointment-enumerations';
import type { AppointmentApiDomain } from '../../contracts/appointment/appointment-records';
import {
  GetAppointmentList,
  GetExternalAppointmentList,
  GetUnreadAppointmentCount,
  UpdateAppointmentReadAt,
} from '../../contracts/appointment/citizen-appointments';
import { answer, forSignedIn, page, refuse, valid, validBody, validQuery } from '../answers';
import { childrenOf } from '../person-data/person-records';
import { answerPng } from '../png';
import type { BackendState } from '../state';
import { agencyLogo } from './agency-logos';
import { type Appointments, createAppointments } from './appointment-records';

/**
 * Shared by all owners without records, so that a lookup gives empty lists instead of undefined.
 * Nothing may be added to these arrays, or it would show up for every such owner.
 */
const nobodys: Appointments = { upcoming: [], past: [] };

/**
 * A type other than ALL or PAST gets the upcoming list. ALL builds a new array, upcoming ones
 * first, but it holds the same record objects.
 */
const ofType = ({ upcoming, past }: Appointments, type: AppointmentType) =>
  type === AppointmentType.ALL ? [...upcoming, ...past] : type === AppointmentType.PAST ? past : upcoming;

/** Makes relative addresses absolute, because agencies send absolute ones. */
function asSent(context: Context, appointment: AppointmentApiDomain): AppointmentApiDomain {
  const { origin } = new URL(context.req.url);
  // Only an address that starts with a slash gets the origin of the request; absolute and missing
  // ones pass unchanged.
  const whole = (address?: string) => (address?.startsWith('/') ? origin + address : address);
  const { agencyLogoUrl, contactUrl, virtualAppointmentUrl } = appointment;
  // A copy, because the origin belongs to this request and must not end up in the stored record.
  return {
    ...appointment,
    agencyLogoUrl: whole(agencyLogoUrl),
    contactUrl: whole(contactUrl),
    virtualAppointmentUrl: whole(virtualAppointmentUrl),
  };
}

/** Query parameters arrive as text. */
const readQuery = ({ req }: Context) => {
  // The three parameters that need conversion are taken out, and the rest stays text. A missing
  // number becomes NaN, and only the exact text "true" includes cancelled appointments.
  const { page: number, pageSize, includeCancelled, ...rest } = req.query();
  return { ...rest, page: Number(number), pageSize: Number(pageSize), includeCancelled: includeCancelled === 'true' };
};

export function appointmentsRouter(state: BackendState) {
  const appointments = createAppointments(state.sessions.people());
  const of = (owner: string) => appointments.get(owner) ?? nobodys;

  return new Hono()
    .get(
      GetUnreadAppointmentCount.route,
      forSignedIn(state, async (context, { person }) => {
        const { Transformers, Domain } = GetUnreadAppointmentCount;
        const query = await validQuery(
          context,
          Transformers.transformGetUnreadAppointmentCountRequestQueryApiDtoToDomain,
        );
        const count = ofType(of(person.key), query.type).filter(({ isUnread }) => isUnread).length;
        const data = new Domain.GetUnreadAppointmentCountResponseDataApiDomain({ count });
        return answer(context, Transformers.transformResponseDataApiDomainToDto(data));
      }),
    )
    .get(
      GetAppointmentList.route,
      forSignedIn(state, async (context, { person }) => {
        const { Transformers, Domain } = GetAppointmentList;
        const query = await valid(
          context,
          Transformers.transformGetAppointmentListRequestQueryApiDtoToDomain(readQuery(context)),
        );
        // Cancelled appointments go before the page is cut, so they take up no places on it.
        const listed = ofType(of(person.key), query.type).filter((it) => query.includeCancelled || !it.isCancelled);
        // The query counts pages from 0 and `page` from 1, so a query for page 0 asks for page 1
        // here.
        const appointmentList = page(listed, query.page + 1, query.pageSize).map((it) => asSent(context, it));
        const data = new Domain.GetAppointmentListResponseDataApiDomain({ appointmentList });
        return answer(context, Transformers.transformGetAppointmentListResponseDataApiDomainToDto(data));
      }),
    )
    .get(
      GetExternalAppointmentList.route,
      forSignedIn(state, async (context, { person }) => {
        const { Transformers, Domain } = GetExternalAppointmentList;
        const query = await valid(
          context,
          Transformers.transformGetExternalAppointmentListRequestQueryApiDtoToDomain(readQuery(context)),
        );
        // This check must come before the lookup, because the number in the query is itself the
        // key of the records. Without it, any signed-in person could read the list of any owner.
        if (!childrenOf(person).some((child) => child.birthCertificateNumber === query.dependantJwdxqb)) {
          return refuse(context, 403, 'SYS_UNAUTHORISED', 'Not a child of this person');
        }
        const listed = ofType(of(query.dependantJwdxqb), query.type);
        const appointmentList = page(listed, query.page + 1, query.pageSize).map((it) => asSent(context, it));
        const data = new Domain.GetExternalAppointmentListResponseDataApiDomain({ appointmentList });
        return answer(context, Transformers.transformGetExternalAppointmentListResponseDataApiDomainToDto(data));
      }),
    )
    .post(
      UpdateAppointmentReadAt.route,
      forSignedIn(state, async (context, { person }) => {
        const { Transformers } = UpdateAppointmentReadAt;
        const request = await validBody(context, Transformers.transformUpdateAppointmentReadAtRequestApiDtoToDomain);
        // Searches upcoming and past appointments, but only the person's own, so an unknown id
        // ends in the 404 below.
        const read = ofType(of(person.key), AppointmentType.ALL).find(({ id }) => id === request.id);
        if (!read) return refuse(context, 404, 'SYS_NOT_FOUND', 'No such appointment');
        // Changes the stored record itself, which `ofType` passed on without copying.
        read.isUnread = false;
        return answer(context, {});
      }),
    )
    .get('/appointment-logos/:agency{\\w+\\.png}', (context) =>
      answerPng(context, agencyLogo(context.req.param('agency'))),
    );
}
