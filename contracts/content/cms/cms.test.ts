/*
 * Validates the content models and the requests that carry them, once as complete records and once
 * as drafts. The fixtures at the top are combined with a few changes per row, and the expected
 * failures are written as path and rule name, such as 'title IsTranslation'. Fixtures are spread
 * into one another, so an edit to `content` or `session` reaches many rows. Further tests cover
 * maintenance windows, which have validation groups of their own, the messages for bundles, and
 * the conversion between plain objects and requests.
 */
import { LocalDate, ZonedDateTime } from '@js-joda/core';
import { describe, expect, it } from 'vitest';
import { instanceToPlain, plainToInstance, validateRecord } from '../../core';
import type { Class } from '../../core/fields';
import { Dto, Model } from '.';
import { EServiceMaintenance } from './model/eservice-maintenance';

/**
 * Makes texts that end exactly at a limit or one character past it: an English title of `text(60)`
 * passes, one of `text(61)` fails.
 */
const text = (length: number) => 't'.repeat(length);
/**
 * Passes as a URL by itself, but is refused as `imageUrl` once 500 more characters are appended.
 */
const page = 'https://kindora.example/page';

/**
 * The id, the English title and the English summary are as long as an article allows: 255, 60 and
 * 200 characters. The valid rows built on this fixture therefore test the upper limits too. The
 * empty 'TA' summary shows that a translation may be blank beside a filled one.
 */
const content = {
  contentId: text(255),
  source: 'QEL',
  title: { EN: text(60) },
  summary: { EN: text(200), TA: '' },
  imageUrl: page,
  audiences: ['Parents', 'Families'],
  topics: ['Fitness'],
};
/**
 * The first row uses this start as the end as well, which passes because the two may be equal.
 */
const article = { ...content, type: 'Resource', articleUrl: page, publishStartDateTime: '2024-03-05T10:00:00.000Z' };
/**
 * `navigationAction` is JSON text inside the record, not a nested object, so it has to be built
 * with `JSON.stringify`.
 */
const eservice = {
  ...content,
  type: 'EService',
  currentStatus: 'SHOW',
  navigationAction: JSON.stringify({ route: 'webViewModal', payload: { url: page } }),
};
/**
 * Valid without an id, times or booking type. The postal code has six digits and a leading zero,
 * so it must stay text. 2024-03-05 is a Tuesday, which is why the row with a weekly recurrence on
 * Mondays expects `startDate` to fail. A `priceMax` of 9.99 passes, while the third decimal of
 * 9.999 is refused.
 */
const session = {
  venueName: text(40),
  venuePostal: '012345',
  startDate: '2024-03-05',
  publishStartDateTime: '2024-02-01T09:00',
  priceMin: 0,
  priceMax: 9.99,
  languages: ['English', 'Tamil'],
};
/**
 * A session with this booking type needs its `sessionId`; the plain `session` above is valid
 * without one.
 */
const booked = { ...session, sessionId: 'a', bookingType: 'QEL' };
const event = { ...content, type: 'Event', eventType: 'Course', sessions: [session] };
/**
 * Adds what an event needs as soon as one of its sessions is booked in the app. `allowBulkBooking`
 * is false here and still counts as given.
 */
const bookedEvent = { ...event, allowBulkBooking: false, eventSessionStatusUrl: page, bookingUrl: page };
/**
 * Names its services by id. `serviceBundleUrl` is the alternative, and a complete bundle must have
 * one or the other but not both. An `order` of 0 passes, -1 fails.
 */
const bundle = { ...content, type: 'ServiceBundle', order: 0, servicesIds: ['a'], show: true };
/**
 * `publishStartDate` must be a bare date; with a time added it fails even in a draft. `show` may
 * be false but not missing or null.
 */
const guide = {
  ...content,
  type: 'Guide',
  guideUrl: page,
  guideMobileUrl: page,
  thumbnailUrl: page,
  publishStartDate: '2024-03-05',
  show: false,
};
/**
 * Its row empties `source` and still expects no failure as a draft, whereas an article with an
 * empty `source` fails in both groups.
 */
const bundleDraft = { contentId: 'c', source: 'QEL', type: 'ServiceBundle' };
/**
 * The start is 02:00 UTC. An end of '2024-03-05T02:00Z' is the same instant and is refused on
 * creation, so here the end must be strictly later.
 */
const maintenance = { contentId: 'c', isActive: true, start: '2024-03-05T10:00+08:00' };

const { Article, EService, EventModel, Guide, ServiceBundle, SessionModel } = Model;

/**
 * `changes` is laid over `good`, and a member set to undefined there stands for a missing field.
 * `broken` may also be a matcher such as `expect.arrayContaining`, for records that fail in more
 * places than the row names.
 */
type Case = [Class, good: object, changes: object, broken: string[], brokenDraft?: string[]];

// Expected failures of the complete record, then those of the draft. By default, the draft has none.
it.each<Case>([
  [Article, article, { type: 'Benefit', originType: 'API', publishEndDateTime: article.publishStartDateTime }, []],
  [
    Article,
    { contentId: 'c', source: 's', type: 'Resource' },
    {},
    [
      'title IsTranslation',
      'summary IsTranslation',
      'imageUrl IsUrl',
      'audiences IsArray',
      'topics IsArray',
      'articleUrl IsUrl',
      'publishStartDateTime IsString',
      'publishStartDateTime IsISO8601',
    ],
  ],
  [Article, article, { contentId: text(256) }, ['contentId IsString']],
  [Article, article, { source: '' }, ['source IsString'], ['source IsString']],
  [Article, article, { originType: 'web' }, ['originType IsString'], ['originType IsString']],
  [Article, article, { type: 'Event' }, ['type IsString'], ['type IsString']],
  [Article, article, { title: { EN: text(61) } }, ['title IsTranslation']],
  [Article, article, { title: { MS: 'Lari' } }, ['title IsTranslation']],
  [Article, article, { summary: { EN: text(201) } }, ['summary IsTranslation']],
  [Article, article, { imageUrl: 'picture' }, ['imageUrl IsUrl']],
  [Article, article, { imageUrl: `${page}/${text(500)}` }, ['imageUrl IsUrl']],
  [Article, article, { audiences: [] }, ['audiences IsArray']],
  [Article, article, { audiences: Array(6).fill('Parents') }, ['audiences IsArray']],
  [Article, article, { topics: ['fitness'] }, ['topics IsArray']],
  [
    Article,
    article,
    { publishStartDateTime: 'soon' },
    ['publishStartDateTime IsISO8601'],
    ['publishStartDateTime IsISO8601'],
  ],
  [Article, article, { publishEndDateTime: '2024-03-04' }, ['publishEndDateTime IsAfter']],

  [EService, eservice, { summary: undefined, imageUrl: undefined, subtitle: { TA: text(200) } }, []],
  [EService, eservice, { summary: { EN: text(201) } }, ['summary IsTranslation']],
  [EService, eservice, { type: 'Guide' }, ['type IsString'], ['type IsString']],
  [EService, eservice, { currentStatus: 'show' }, ['currentStatus IsString'], ['currentStatus IsString']],
  [EService, eservice, { navigationAction: undefined }, ['navigationAction Exists'], ['navigationAction Exists']],
  [
    EService,
    eservice,
    { navigationAction: '{}' },
    ['navigationAction IsNavigationAction'],
    ['navigationAction IsNavigationAction'],
  ],
  [EService, eservice, { banner: { EN: text(501) } }, ['banner IsTranslation'], ['banner IsTranslation']],
  [EService, eservice, { subtitle: { EN: text(201) } }, ['subtitle IsTranslation'], ['subtitle IsTranslation']],
  [EService, eservice, { eServiceSubGroup: { name: { EN: '' } } }, []],
  [
    EService,
    eservice,
    {
      eServiceSubGroup: {
        name: { EN: text(61) },
        eServiceGroup: { name: { EN: '' }, description: { EN: text(200) }, iconImageUrl: page },
      },
    },
    [
      'eServiceSubGroup.name IsTranslation',
      'eServiceSubGroup.eServiceGroup.name IsTranslation',
      'eServiceSubGroup.eServiceGroup.backgroundImageUrl IsUrl',
    ],
    [
      'eServiceSubGroup.name IsTranslation',
      'eServiceSubGroup.eServiceGroup.name IsTranslation',
      'eServiceSubGroup.eServiceGroup.backgroundImageUrl IsUrl',
    ],
  ],

  [EventModel, event, {}, []],
  [EventModel, event, { eventType: 'course' }, ['eventType IsString']],
  [EventModel, event, { sessions: undefined }, ['sessions IsArray']],
  [EventModel, event, { sessions: [] }, ['sessions IsArray']],
  [EventModel, bookedEvent, { sessions: [session, booked] }, []],
  [
    EventModel,
    event,
    { sessions: [session, { ...booked, sessionId: undefined }] },
    ['allowBulkBooking IsBoolean', 'eventSessionStatusUrl IsUrl', 'bookingUrl IsUrl', 'sessions.1.sessionId IsString'],
  ],
  [
    EventModel,
    bookedEvent,
    { sessions: [booked, booked] },
    ['sessions SessionIdsAreUnique'],
    ['sessions SessionIdsAreUnique'],
  ],

  [SessionModel, {}, {}, expect.arrayContaining(['venueName IsString', 'languages IsArray'])],
  [SessionModel, session, { sessionId: text(256) }, ['sessionId IsString']],
  [SessionModel, session, { sessionType: 'single' }, ['sessionType IsString']],
  [SessionModel, session, { capacity: 1.5 }, ['capacity IsNumber']],
  [SessionModel, session, { bookingType: 'QKR' }, ['bookingType IsString']],
  [SessionModel, session, { venueName: text(41) }, ['venueName IsString']],
  [SessionModel, session, { venuePostal: '12345' }, ['venuePostal IsString']],
  [SessionModel, session, { venuePostal: '31001a' }, ['venuePostal IsNumber']],
  [SessionModel, session, { endDate: '2024-03-04' }, ['endDate IsAfter']],
  [SessionModel, session, { recurrence: 'RRULE:FREQ=DAILY', endDate: '2024-03-09' }, []],
  [SessionModel, session, { recurrence: 'FREQ=WEEKLY;BYDAY=MO' }, ['startDate IsInRRule']],
  [SessionModel, session, { startTime: '0900' }, []],
  [SessionModel, session, { endTime: '0900' }, ['startTime Exists']],
  [SessionModel, session, { startTime: '09:00', endTime: '0900' }, ['endTime IsAfterMilitaryTime']],
  [SessionModel, session, { startTime: '9:00' }, ['startTime IsTimeOnly'], ['startTime IsTimeOnly']],
  [
    SessionModel,
    session,
    { excludedDates: ['', '5/3/2024'] },
    ['excludedDates IsDateFormattedWithDash'],
    ['excludedDates IsDateFormattedWithDash'],
  ],
  [
    SessionModel,
    session,
    { publishStartDateTime: '2024-W09' },
    ['publishStartDateTime IsISO8601'],
    ['publishStartDateTime IsISO8601'],
  ],
  [SessionModel, session, { publishEndDateTime: '2024-01-31' }, ['publishEndDateTime IsAfter']],
  [SessionModel, session, { priceMin: 10 }, ['priceMax IsAfter']],
  [SessionModel, session, { priceMax: 9.999 }, ['priceMax IsNumber']],
  [SessionModel, session, { detailsUrl: { MS: 'page' } }, ['detailsUrl IsTranslation']],
  [SessionModel, session, { languages: ['english'] }, ['languages IsArray']],
  [
    SessionModel,
    session,
    { contactNo: '123', contactEmail: 'maren@' },
    ['contactNo IsQZPhoneNumber', 'contactEmail IsEmail'],
  ],
  [SessionModel, session, { specialInstruction: { EN: text(201) } }, ['specialInstruction IsTranslation']],

  [ServiceBundle, bundle, { featuredServicesIds: Array(100).fill('a') }, []],
  [ServiceBundle, bundle, { servicesIds: undefined, serviceBundleUrl: page }, []],
  [ServiceBundle, bundle, { type: 'Guide' }, ['type IsString']],
  [ServiceBundle, bundle, { type: 'Bundle' }, ['type IsString'], ['type IsString']],
  [ServiceBundle, bundle, { order: -1 }, ['order IsNumber']],
  [ServiceBundle, bundle, { servicesIds: Array(101).fill('a') }, ['servicesIds IsArray']],
  [ServiceBundle, bundle, { servicesIds: undefined }, ['servicesIds Exists', 'serviceBundleUrl Exists']],
  [
    ServiceBundle,
    bundle,
    { serviceBundleUrl: page },
    ['servicesIds IncompatibleWith', 'serviceBundleUrl IncompatibleWith'],
  ],
  [
    ServiceBundle,
    bundle,
    { servicesIds: undefined, featuredServicesIds: ['a'], serviceBundleUrl: page },
    ['featuredServicesIds IncompatibleWith', 'serviceBundleUrl IncompatibleWith'],
  ],

  [Guide, guide, {}, []],
  [Guide, guide, { type: 'Event' }, ['type IsString']],
  [Guide, guide, { guideUrl: '' }, ['guideUrl IsUrl'], ['guideUrl IsString']],
  [
    Guide,
    guide,
    { publishStartDate: '2024-03-05T10:00' },
    ['publishStartDate IsDateOnly'],
    ['publishStartDate IsDateOnly'],
  ],
  [
    Guide,
    guide,
    { publishStartDate: undefined, show: undefined },
    ['publishStartDate IsDateOnly', 'show IsBoolean'],
    ['show IsBoolean'],
  ],

  [Dto.ServiceBundle.CreateServiceBundleApiRequest, { serviceBundles: [bundle] }, {}, []],
  [
    Dto.ServiceBundle.CreateServiceBundleApiRequest,
    { serviceBundles: [{ ...bundleDraft, source: '' }] },
    {},
    expect.arrayContaining(['serviceBundles.0.servicesIds Exists']),
  ],
  [
    Dto.Guide.CreateGuideApiRequest,
    { guides: [{ ...guide, show: null }] },
    {},
    ['guides.0.show IsBoolean'],
    ['guides.0.show IsBoolean'],
  ],
  [
    Dto.Content.CreateContentsApiRequest,
    { articles: [{ ...article, contentId: '' }], events: [{ ...event, eventType: undefined }] },
    {},
    ['articles.0.contentId IsString', 'events.0.eventType IsString'],
    ['articles.0.contentId IsString'],
  ],
  [Dto.Event.CreateEventApiRequest, { event: { ...event, sessions: undefined } }, {}, []],
])('%o finds these invalid fields: $3', async (record, good, changes, broken, brokenDraft = []) => {
  // Conversion comes first because the fixtures hold dates as text, and nested sessions need their
  // own model for failures such as 'sessions.1.sessionId IsString' to be found.
  const read = plainToInstance(record, { ...good, ...changes });
  // Runs the rules for one group. A field can show up more than once: a missing
  // `publishStartDateTime` of an article breaks both 'IsString' and 'IsISO8601'.
  const failures = async (group: string) =>
    (await validateRecord(read, { groups: [group] })).map(({ path, rule }) => `${path} ${rule}`);
  // Plain lists are compared in full and in order, so an additional failure or a different order
  // of failures breaks the case too.
  expect(await failures('COMPLETE')).toEqual(broken);
  // Drafts tolerate gaps and contradictions: an article passes without a title or with an end
  // before its start. Malformed dates still fail, and some demands remain, such as the
  // `navigationAction` of an EService.
  expect(await failures('DRAFT')).toEqual(brokenDraft);
});

it.each([
  [{}, [], []],
  [{ end: '2024-03-05T11:00+08:00', bannerOverride: { EN: text(100) } }, [], []],
  [{ end: '2024-03-05T02:00Z' }, ['end: should be after start'], []],
  [
    { contentId: undefined, isActive: undefined },
    ['contentId: should not be missing', 'isActive: should not be missing'],
    [],
  ],
  [{ start: 'soon' }, ['start: should be a valid date time'], ['start: should be a valid date time']],
  [
    { bannerOverride: { EN: text(101) } },
    ['bannerOverride: EN should have length less than or equals to 100'],
    ['bannerOverride: EN should have length less than or equals to 100'],
  ],
])('validates a maintenance window with %o', async (changes, onCreate, onUpdate) => {
  const read = plainToInstance(EServiceMaintenance, { ...maintenance, ...changes });
  // Compares messages instead of rule names, so rewording a message means changing these rows.
  const failures = async (group: string) =>
    (await validateRecord(read, { groups: [group] })).map(({ path, message }) => `${path}: ${message}`);
  // On creation, `contentId` and `isActive` are required and the end is checked against the start.
  expect(await failures('CREATE')).toEqual(onCreate);
  // An update may omit those fields, and its end isn't compared with the start. An unreadable
  // start or a banner of 101 characters is refused all the same.
  expect(await failures('UPDATE')).toEqual(onUpdate);
});

it('explains which fields a bundle lacks or cannot combine', async () => {
  const messages = async (changes: object) =>
    (await validateRecord(plainToInstance(ServiceBundle, { ...bundle, ...changes }), { groups: ['COMPLETE'] })).map(
      ({ message }) => message,
    );
  const neither = 'servicesIds and serviceBundleUrl cannot both be empty, please provide either one';
  const both = 'Either serviceBundleUrl, or servicesIds and featuredServicesIds allowed';
  // Null counts as missing. The message comes twice because `servicesIds` and `serviceBundleUrl`
  // each report the gap.
  expect(await messages({ servicesIds: null })).toEqual([neither, neither]);
  // Each filled field that takes part in the conflict reports it. `featuredServicesIds` is absent
  // from the fixture and so adds no third message.
  expect(await messages({ serviceBundleUrl: page })).toEqual([both, both]);
});

describe('requests', () => {
  it('can be created from their parts', () => {
    const { SaveEventSessionApiRequest } = Dto.EventSession;
    // The arguments are `contentId`, `source` and `session`, in that order. A session with nothing
    // but an id will do, since this test doesn't validate.
    const request = new SaveEventSessionApiRequest('c', 'QEL', new SessionModel({ sessionId: 'a' }));
    const dto = { contentId: 'c', source: 'QEL', session: { sessionId: 'a' } };
    // Both directions are checked against the same plain object, so writing and reading have to
    // agree on the member names.
    expect(instanceToPlain(request)).toEqual(dto);
    expect(plainToInstance(SaveEventSessionApiRequest, dto)).toEqual(request);
  });

  it('convert dates like the models', () => {
    // The tables above look at failures only. This proves that a date inside a request's list
    // really becomes a `LocalDate`.
    const { guides } = plainToInstance(Dto.Guide.CreateGuideApiRequest, { guides: [guide] });
    expect(guides[0]?.publishStartDate).toEqual(LocalDate.of(2024, 3, 5));
    // The patch request has to convert its own `start`: the text with offset +08:00 must arrive as
    // a `ZonedDateTime`, not as a string.
    const patch = plainToInstance(Dto.EServiceMaintenance.PatchEServiceMaintenanceApiRequest, maintenance);
    expect(patch.start).toBeInstanceOf(ZonedDateTime);
  });
});
