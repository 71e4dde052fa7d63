/*
 * Answers the requests for personal data and preferences. `forSignedIn` finds the person, the
 * functions from person-records shape the data, and the transformers of the contract turn domain
 * objects into what is sent. Preferences are the only state kept here: they are filled when the
 * router is created, read by one route and replaced by another.
 */
import { type Context, Hono } from 'hono';
import { QELLanguage } from '../../contracts/core';
import {
  AgeGroup,
  GetPersonData,
  GetPersonPreferenceData,
  GetPersonSensitiveData,
  ParentingMoment,
  PreferencesData,
  SavePersonPreferenceData,
  UserInterest,
} from '../../contracts/person-data';
import { GetActiveMatchingExperiments } from '../../contracts/personalise/experiment';
import { answer, forSignedIn, refuse, validBody } from '../answers';
import type { Person } from '../data/people';
import { page } from '../outside/layout';
import type { BackendState } from '../state';
import { firstVersionOf, personAttributes, sensitiveAttributes } from './person-records';

/** A person who expects a child has stored preferences before. Everybody else starts without any. */
const firstPreferences = ({ name, expecting }: Person) =>
  expecting &&
  new PreferencesData({
    displayName: name.split(' ')[0] ?? name,
    ageGroup: AgeGroup.OTHERS,
    language: QELLanguage.ENGLISH,
    expecting: true,
    expectedDeliveryDate: expecting.deliveryDate,
    interests: [UserInterest.HEALTH, UserInterest.EDUCATION, UserInterest.FAMILY_AND_COMMUNITY],
    parentingMoments: [ParentingMoment.PARENTS_TO_BE, ParentingMoment.TODDLERS],
  });

/**
 * Served without a session, so it holds only fixed text.
 */
const memberPortal = () =>
  page('RVZ', {
    title: 'RVZ member services',
    colour: '#0b6b57',
    body: '<h1>Member services</h1><p>Log in with Auvent to see your accounts and to pay in.</p>',
  });

/**
 * Only the exact text `true` counts. A missing parameter, `1` or `TRUE` leaves the children out.
 */
const wantsChildren = (context: Context) => context.req.query('includeChildren') === 'true';

/** The person-data service: data about the signed-in person, and their preferences in the app. */
export function personDataRouter(state: BackendState) {
  // Lives in memory and belongs to this router, so a restart brings back the first preferences.
  // The key is the person's, not the session's, so what is stored outlasts a logout.
  const preferences = new Map<string, PreferencesData>();
  for (const person of state.sessions.people()) {
    const first = firstPreferences(person);
    // `firstPreferences` gives a falsy result for a person who expects no child. Such a person
    // gets no entry, and the read below then answers 404.
    if (first) preferences.set(person.key, first);
  }
  // The contracts write routes without a leading slash, which Hono's paths have here.
  const route = (descriptor: { route: string }) => `/${descriptor.route}`;
  const { GetPersonDataResponseDataApiDomain } = GetPersonData.Domain;
  const { GetPersonSensitiveResponseDataApiDomain } = GetPersonSensitiveData.Domain;

  // The portal page and the status answer without a session; the other routes go through
  // `forSignedIn`. In the experiments, `parent` is in the control group of the second one and
  // everybody else in the test group.
  return new Hono()
    .get(
      '/recordia/api/v1/me',
      forSignedIn(state, (context, { person }) => answer(context, firstVersionOf(person, wantsChildren(context)))),
    )
    .get('/outside/rvz/eSvc/Web/PortalServices/RvzMemberPortalServices', (context) => context.html(memberPortal()))
    .get('/recordia/api/v1/status', (context) => answer(context, { status: 'ACTIVE' }))
    .get(
      route(GetPersonData.USER),
      forSignedIn(state, (context, { person }) => {
        // Built as a domain object first, so that the contract's own transformer decides the form
        // of dates and names in the reply.
        const data = new GetPersonDataResponseDataApiDomain({
          personData: personAttributes(person, wantsChildren(context)),
          lastUpdated: new Date(),
        });
        return answer(context, GetPersonData.Transformers.transformGetPersonDataResponseDataApiDomainToDto(data));
      }),
    )
    .get(
      route(GetPersonSensitiveData),
      forSignedIn(state, (context, { person }) => {
        const data = new GetPersonSensitiveResponseDataApiDomain({ info: sensitiveAttributes(person) });
        const { Transformers } = GetPersonSensitiveData;
        return answer(context, Transformers.transformGetPersonSensitiveResponseDataApiDomainToDto(data));
      }),
    )
    .get(
      route(GetPersonPreferenceData),
      forSignedIn(state, (context, { person }) => {
        const stored = preferences.get(person.key);
        // Having no preferences is an ordinary state, which the 404 tells apart from preferences
        // that are stored but empty.
        if (!stored) return refuse(context, 404, 'SYS_NOT_FOUND', 'No preferences yet');
        return answer(
          context,
          GetPersonPreferenceData.Transformers.transformGetPreferencesResponseDataApiDomainToDto(stored),
        );
      }),
    )
    .put(
      route(SavePersonPreferenceData),
      forSignedIn(state, async (context, { person }) => {
        const { Transformers } = SavePersonPreferenceData;
        // Must come before the map is touched: a body that fails the check is answered with 400,
        // and the stored preferences stay as they were.
        const request = await validBody(context, Transformers.transformSavePreferencesRequestApiDtoToDomain);
        // Replaces the whole record and merges nothing. A body without preferences changes nothing
        // and still gets the empty answer.
        if (request.preferences) preferences.set(person.key, request.preferences);
        return answer(context, {});
      }),
    )
    .get(
      route(GetActiveMatchingExperiments),
      forSignedIn(state, (context, { person }) =>
        answer(context, {
          experiments: {
            RECOMMENDATION_SYSTEM: { id: 7, variantType: 'TEST', experimentType: 'RECOMMENDATION_SYSTEM' },
            X_SELL_GUIDE_REC: {
              id: 9,
              variantType: person.key === 'parent' ? 'CONTROL' : 'TEST',
              experimentType: 'X_SELL_GUIDE_REC',
            },
          },
        }),
      ),
    );
}
