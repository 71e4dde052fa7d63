import { type Context, Hono } from 'hono';
import {
  PreschoolLevel,
  PreschoolServiceModel,
  PreschoolServiceType,
} from '../../contracts/preschool/preschool-enumerations';
import {
  type CentreEligibilityApiDomain,
  type CentresEligibilityChild,
  GetCentresEligibility,
  GetPreviousRegisteredCentres,
  RegisteredCentreApiDomain,
  RegisterInterest,
} from '../../contracts/preschool/registration';
import {
  PreschoolInterestEligibilityStatus,
  PreschoolInterestServiceType,
} from '../../contracts/preschool/registration-enumerations';
import { answer, forSignedIn, refuse, validBody } from '../answers';
import type { Person } from '../data/people';
import type { BackendState } from '../state';
import { centres, findCentre } from './centres';

const MOST_CENTRES = 10;
const { ELIGIBLE, REGISTERED, LEVEL_NOT_OFFERED, CENTRE_NOT_FOUND } = PreschoolInterestEligibilityStatus;
const { INFANT, PG, N1, N2, K1, K2 } = PreschoolLevel;

type Question = Pick<CentresEligibilityChild, 'jwdxqb' | 'dob' | 'enrolPeriod' | 'serviceType'>;

/** A centre that has closed. Only families who have registered with it still see it. */
const closedCentre = { centreCode: 'PS0417', centreName: 'The Blue Teapot Playschool' };

/** Registrations by the child's number. The parent's elder child can register with only two more centres. */
function firstRegistrations(): Map<string, RegisteredCentreApiDomain[]> {
  const far = centres.filter(({ serviceModel }) => serviceModel === PreschoolServiceModel.CC).slice(-7);
  const registered = [...far, closedCentre].map(
    ({ centreCode, centreName }) => new RegisteredCentreApiDomain({ centreCode, centreName }),
  );
  return new Map([['T2100001', registered]]);
}

const nameOf = (code: string) =>
  [...centres, closedCentre].find(({ centreCode }) => centreCode === code)?.centreName ?? `Centre ${code}`;

/** The child's level at enrolment: "2021-11-20" and "Feb 2027" give K2. */
function levelAt(dob = '', enrolPeriod = ''): PreschoolLevel {
  const [birth, start] = [new Date(dob), new Date(`1 ${enrolPeriod} UTC`)];
  const years = start.getUTCFullYear() - birth.getUTCFullYear();
  const months = 12 * years + start.getUTCMonth() - birth.getUTCMonth();
  return [N1, N2, K1, K2][Math.min(years, 6) - 3] ?? (months < 18 ? INFANT : PG);
}

/** The enumeration for registrations has other values than the usual one, but the same keys. */
function toServiceType(spelt: PreschoolInterestServiceType | undefined): PreschoolServiceType | undefined {
  const name = PreschoolInterestServiceType.fn.toEnumKey(spelt);
  return name && PreschoolServiceType[name];
}

const isParent = ({ children }: Person, childId: string) =>
  children.some(({ birthCertificateNumber }) => birthCertificateNumber === childId);
const notTheirs = (context: Context) => refuse(context, 403, 'SYS_UNAUTHORISED', 'Not a child of this person');

/** Registers interest in centres, and refuses everything that the app should not have offered. */
export function interestRegistrationRouter(state: BackendState) {
  const registrations = firstRegistrations();
  const registeredWith = (childId: string) => registrations.get(childId) ?? [];

  function eligibilityAt(centreCode: string, { jwdxqb, dob, enrolPeriod, serviceType }: Question) {
    if (registeredWith(jwdxqb).some((it) => it.centreCode === centreCode)) return REGISTERED;
    const centre = findCentre(centreCode);
    if (!centre) return CENTRE_NOT_FOUND;
    const level = levelAt(dob, enrolPeriod);
    return centre.services.some((it) => it.level === level && it.type === serviceType) ? ELIGIBLE : LEVEL_NOT_OFFERED;
  }

  return new Hono()
    .post(
      GetPreviousRegisteredCentres.route,
      forSignedIn(state, async (context, { person }) => {
        const read = GetPreviousRegisteredCentres.Transformers.transformRequestApiDtoToDomain;
        const request = await validBody(context, read);
        return isParent(person, request.childId)
          ? answer(context, registeredWith(request.childId))
          : notTheirs(context);
      }),
    )
    .post(
      GetCentresEligibility.route,
      forSignedIn(state, async (context, { person }) => {
        const { Transformers, Domain } = GetCentresEligibility;
        const request = await validBody(context, Transformers.transformRequestApiDtoToDomain);
        const { child } = request;
        if (!isParent(person, child.jwdxqb)) return notTheirs(context);
        const asked = child.centreCodes.map((centreCode): CentreEligibilityApiDomain => {
          const centre = findCentre(centreCode);
          return {
            centreCode,
            centreName: nameOf(centreCode),
            centreAddress: centre?.location.centreAddress ?? '-',
            eligibility: eligibilityAt(centreCode, child),
            serviceModel: centre?.serviceModel,
          };
        });
        const data = new Domain.GetCentresEligibilityResponseDataApiDomain({ centres: asked });
        return answer(context, Transformers.transformResponseDataApiDomainToDto(data));
      }),
    )
    .post(
      RegisterInterest.route,
      forSignedIn(state, async (context, { person }) => {
        const request = await validBody(context, RegisterInterest.Transformers.transformRequestApiDtoToDomain);
        for (const child of request.children) {
          if (!isParent(person, child.jwdxqb)) return notTheirs(context);
          const question = { ...child, serviceType: toServiceType(child.serviceType) };
          const wanted = child.centreCodes.map((code) => ({ code, eligibility: eligibilityAt(code, question) }));
          const refused = wanted.find(({ eligibility }) => eligibility !== ELIGIBLE);
          if (refused) return refuse(context, 400, 'SYS_INVALID_PARAM', `${refused.code}: ${refused.eligibility}`);
          const registered = [
            ...registeredWith(child.jwdxqb),
            ...child.centreCodes.flatMap((code) => findCentre(code) ?? []),
          ].map(({ centreCode, centreName }) => new RegisteredCentreApiDomain({ centreCode, centreName }));
          if (registered.length > MOST_CENTRES) {
            return refuse(context, 400, 'SYS_INVALID_PARAM', `More than ${MOST_CENTRES} centres`);
          }
          registrations.set(child.jwdxqb, registered);
        }
        return answer(context, {});
      }),
    );
}
