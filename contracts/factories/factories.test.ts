/*
 * Checks the sample builders against the record classes that they fill. The first table sends each
 * record through JSON and back, then validates it, so a builder that drifts from its class fails
 * here. A second table does the opposite and expects every member of the deliberately wrong
 * records to be rejected. The remaining tests pin down what random data can't show: how overrides
 * merge, which members depend on others, how Mondays are counted and how facility scenarios lead
 * to booking results. Nearly all tests use real time; one replaces the clock, which is restored
 * after each test.
 */
import { LocalDate, LocalDateTime, ZonedDateTime } from '@js-joda/core';
import { afterEach, expect, it, vi } from 'vitest';
import { QuilloraRequestBodyApiDomain } from '../auth/quillora';
import { BenefitsApiDomain } from '../benefits/benefits-overview';
import { MentavoCreditApiDomain } from '../benefits/scheme-records';
import { Article } from '../content/cms/model/content';
import { EService } from '../content/cms/model/eservice';
import { EventModel } from '../content/cms/model/event';
import { Guide } from '../content/cms/model/guide';
import { ServiceBundle } from '../content/cms/model/service-bundle';
import { SessionModel } from '../content/cms/model/session';
import {
  ArticleApiDomain,
  ContentFiltersApiDomain,
  EServiceApiDomain,
  EventApiDomain,
  GuideApiDomain,
} from '../content/content-records';
import { ArticleSummaryApiDomain, EventSummaryApiDomain } from '../content/content-summaries';
import { type Class, instanceToPlain, plainToInstance, validateRecord } from '../core';
import {
  RequestFacilityBookingRequestBodyApiDomain,
  RequestFacilityBookingResponseDataApiDomain,
} from '../facility-booking/book-slots';
import {
  CheckEligibilityRequestBodyApiDomain,
  CheckEligibilityResponseDataApiDomain,
} from '../facility-booking/find-facilities';
import { Facility, FacilityAvailabilityFull, FacilityDetailsFull } from '../facility-booking/tcms/facilities';
import { InboxActionItem, InboxActionItemEntry, InboxItem, InboxMessage } from '../notification/inbox-items';
import { PreschoolApiDomain } from '../preschool/preschool-records';
import * as Factories from './index';

const { Benefits, Preschool, Utils } = Factories;
const { Cms, MobileContent } = Factories.ContentFactory;
const { InboxV2 } = Factories.NotificationFactory;
const { Tcms } = Factories.BookFacilities;

// Date-times are equal if they are the same instant, because a conversion changes their zone to the country's.
expect.addEqualityTesters([
  (one, other) => (one instanceof ZonedDateTime && other instanceof ZonedDateTime ? one.isEqual(other) : undefined),
]);
// Runs even if an assertion fails, so the fixed clock of one test can't leak into the next.
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Two sessions that differ in how they are booked. The second, built with QEL, is the one that
 * gives an event its booking fields; the first alone doesn't. New sessions are built on each call.
 */
const booked = () => [Cms.sessionBuilder().build(), Cms.sessionBuilder('QEL').build()];
/**
 * A leap day, which also shows that dates are parsed by the calendar: the same day in 2023 is
 * rejected further down.
 */
const DAY = '2024-02-29';

// Each row has a label, the class to read the record as, a function that builds it and the
// validation groups. Rows without groups are validated once with no group. Functions passed
// without a wrapper are called with no arguments and detached from their object, so they must not
// rely on this.
it.each<[string, Class, () => object, groups?: string[]]>([
  ['inboxActionItemEntryBuilder', InboxActionItemEntry, () => InboxV2.inboxActionItemEntryBuilder().build()],
  ['inboxActionItemBuilder', InboxActionItem, () => InboxV2.inboxActionItemBuilder().build()],
  ['inboxItemBuilder', InboxItem, () => InboxV2.inboxItemBuilder().build()],
  ['inboxMessageBuilder', InboxMessage, () => InboxV2.inboxMessageBuilder().build()],

  ['draftArticleBuilder', Article, () => Cms.draftArticleBuilder().build(), ['DRAFT']],
  ['articleBuilder', Article, () => Cms.articleBuilder().build(), ['DRAFT', 'COMPLETE']],
  ['fullArticleBuilder', Article, () => Cms.fullArticleBuilder().build(), ['DRAFT', 'COMPLETE']],
  ['articlesSummaryBuilder', ArticleSummaryApiDomain, () => Cms.articlesSummaryBuilder(1)[0] ?? {}],
  ['eserviceBuilder', EService, () => Cms.eserviceBuilder().build(), ['DRAFT', 'COMPLETE']],
  ['fullEServiceBuilder', EService, () => Cms.fullEServiceBuilder().build(), ['DRAFT', 'COMPLETE']],
  ['draftEventBuilder', EventModel, () => Cms.draftEventBuilder().build(), ['DRAFT']],
  ['eventBuilder', EventModel, () => Cms.eventBuilder(booked()).build(), ['DRAFT', 'COMPLETE']],
  ['fullEventBuilder', EventModel, () => Cms.fullEventBuilder(booked()[0]).build(), ['DRAFT', 'COMPLETE']],
  ['draftGuideBuilder', Guide, () => Cms.draftGuideBuilder().show(false).build(), ['DRAFT']],
  ['completeGuideBuilder', Guide, () => Cms.completeGuideBuilder().build(), ['DRAFT', 'COMPLETE']],
  ['fullServiceBundleBuilder', ServiceBundle, () => Cms.fullServiceBundleBuilder().build(), ['DRAFT', 'COMPLETE']],
  ['draftSessionBuilder', SessionModel, () => Cms.draftSessionBuilder().build(), ['DRAFT']],
  ['sessionBuilder', SessionModel, () => Cms.sessionBuilder().build(), ['DRAFT', 'COMPLETE']],
  ['fullSessionBuilder', SessionModel, () => Cms.fullSessionBuilder('QEL').build(), ['DRAFT', 'COMPLETE']],

  ['emptyFiltersApiDomainBuilder', ContentFiltersApiDomain, () => MobileContent.emptyFiltersApiDomainBuilder().build()],
  ['filtersApiDomainBuilder', ContentFiltersApiDomain, () => MobileContent.filtersApiDomainBuilder().build()],
  ['buildContentSummary', EventSummaryApiDomain, MobileContent.buildContentSummary],
  ['buildContentSummary', ArticleApiDomain, () => MobileContent.buildContentSummary({ type: 'Benefit' })],
  ['buildContentSummary', EServiceApiDomain, () => MobileContent.buildContentSummary({ type: 'EService' })],
  ['buildContent', EventApiDomain, MobileContent.buildContent],
  ['buildContent', ArticleApiDomain, () => MobileContent.buildContent({ type: 'Resource' })],
  ['buildGuide', GuideApiDomain, MobileContent.buildGuide],

  ['buildBenefits', BenefitsApiDomain, Benefits.buildBenefits],
  ['buildMentavoCredit', MentavoCreditApiDomain, Benefits.Mentavo.buildMentavoCredit],
  ['buildPreschool', PreschoolApiDomain, Preschool.buildPreschool],
  ['quilloraRequestBuilder', QuilloraRequestBodyApiDomain, Factories.AuthForwarder.quilloraRequestBuilder().build],

  ['buildFacilities', Facility, () => Tcms.buildFacilities().at(-1) ?? {}],
  ['buildFacilityDetails', FacilityDetailsFull, Tcms.buildFacilityDetails],
  ['buildFacilityAvailability', FacilityAvailabilityFull, () => Tcms.buildFacilityAvailability(DAY, 1, 2)[0] ?? {}],
  [
    'buildRequestBookingRequestBody',
    RequestFacilityBookingRequestBodyApiDomain,
    () => Tcms.buildRequestBookingRequestBody(DAY, 2, 2),
  ],
  [
    'buildRequestBookingDetails',
    RequestFacilityBookingResponseDataApiDomain,
    () => Tcms.buildRequestBookingDetails('f', []),
  ],
  [
    'buildCheckEligibilityRequestBody',
    CheckEligibilityRequestBodyApiDomain,
    () => ({ ...Tcms.buildCheckEligibilityRequestBody('Wedding'), applicantKTWX: Utils.randomQZJwdxqb() }),
  ],
  [
    'buildCheckEligibilityRequestBody',
    CheckEligibilityRequestBodyApiDomain,
    () => ({ ...Tcms.buildCheckEligibilityRequestBody('BBQ'), applicantKTWX: Utils.randomQZJwdxqb() }),
  ],
  ['buildCheckEligibilityDetails', CheckEligibilityResponseDataApiDomain, Tcms.buildCheckEligibilityDetails],
])('%s builds a valid record that can be sent and read again', async (_, type, build, groups = ['']) => {
  // Most values are random. Several runs also find rare failures.
  for (let draw = 0; draw < 20; draw++) {
    // Built inside the loop so that each run draws new values where the row's function creates its
    // builder.
    const record = build();
    // Going through a JSON string turns dates and times into text and drops undefined members, as
    // sending does. The class then has to restore the original types.
    const read = plainToInstance(type, JSON.parse(JSON.stringify(instanceToPlain(record, type))));
    // toEqual ignores undefined members and the class of an object. That is why the rows that
    // spread a record into a plain object can pass, and why optional members may be missing after
    // the conversion.
    expect(read).toEqual(record);
    // Groups are checked one at a time, so a failure in DRAFT can't hide behind COMPLETE. The
    // empty default name stands for a list without groups.
    for (const group of groups) expect(await validateRecord(read, { groups: group ? [group] : [] })).toEqual([]);
  }
});

// The builders are created once, when the table is set up, and their build functions are passed on
// detached.
it.each<[string, () => object]>([
  ['article', Cms.invalidTypedArticleBuilder().build],
  ['e-service', Cms.invalidTypedEServiceBuilder().build],
  ['event', Cms.invalidTypedEventBuilder([]).build],
  ['session', Cms.invalidTypedSessionBuilder().build],
  ['filter', MobileContent.invalidTypedFiltersApiDomainBuilder().build],
])('builds an %s with only invalid members', async (_, build) => {
  const record = build();
  // Filters are validated without a group, the other records by the stricter rules for complete
  // content.
  const failures = await validateRecord(record, {
    groups: record instanceof ContentFiltersApiDomain ? [] : ['COMPLETE'],
  });
  // Compares in both directions: a member that passes validation is missing on the left, and a
  // failure for a member that the record lacks is missing on the right. Sets are used because one
  // member can fail several rules and the order doesn't matter.
  expect(new Set(failures.map(({ path }) => path))).toEqual(new Set(Object.keys(record)));
});

it('merges overrides with the samples as each builder defines it', () => {
  const { buildBenefits, Mentavo, Pursavo, Tollvane, Vkrz } = Benefits;
  // Here 0 counts as not given, so the sample 150 stays, while 7 replaces its sample.
  expect(Tollvane.buildTollvane({ tqxRegular: 0, tqxSpecial: 7 })).toMatchObject({ tqxRegular: 150, tqxSpecial: 7 });
  // Nested records are merged too: the given cap replaces one member, its sibling keeps the sample
  // balance, and the condition that isn't mentioned stays complete.
  expect(Vkrz.buildVkrz({ simpleChronicConditionSubsidy: { capPerYear: 7 } })).toMatchObject({
    simpleChronicConditionSubsidy: { capPerYear: 7, subsidyBalance: 322.41 },
    complexChronicConditionSubsidy: { capPerYear: 32.42 },
  });
  // This builder adds no samples, so the result holds nothing but the given balance.
  expect({ ...Pursavo.buildPursavoRvzb({ balance: 5 }) }).toEqual({ balance: 5 });
  // Unlike the builder for Tollvane, this one keeps a given 0.
  expect(Pursavo.buildPursavoQj({ balance: 0 })).toMatchObject({ balance: 0, activated: true });
  expect(Mentavo.buildMentavoCredit({ availableCredits: 7 })).toEqual({ availableCredits: 7, error: false });
  // An empty title is kept as well, so a guide without a title can be built.
  expect(MobileContent.buildGuide({ title: '' }).title).toBe('');

  // Without arguments, the sample contains all of its 18 members, including the language code.
  expect(Object.keys(buildBenefits())).toHaveLength(18);
  // The second argument selects the schemes. With an empty selection even the given vkrz is left
  // out, and only the language code remains.
  expect(buildBenefits({ languageCode: 'ZH', vkrz: {} }, {})).toEqual({ languageCode: 'ZH' });
  // Only schemes marked true appear, so mvf is absent. The given balance 5 is merged into the
  // sample for qjHome, qj55Kjq keeps its sample balance of 100, and the language falls back to EN.
  expect(buildBenefits({ qjHome: { balance: 5 } }, { qjHome: true, qj55Kjq: true, mvf: false })).toEqual({
    languageCode: 'EN',
    qjHome: expect.objectContaining({ balance: 5, agencyWithCampaign: 'qorval_cg' }),
    qj55Kjq: expect.objectContaining({ balance: 100, agencyWithCampaign: 'kjq_rp' }),
  });
});

it('sets the booking fields of an event only if a session is booked in the app', () => {
  // Reduces an event to three flags that tell which booking fields are set, in the order bulk
  // booking, status URL, booking URL.
  const bookingOf = ({ allowBulkBooking, eventSessionStatusUrl, bookingUrl }: EventModel) =>
    [allowBulkBooking, eventSessionStatusUrl, bookingUrl].map((value) => value !== undefined);
  // Takes only the first session, the one that isn't booked in the app.
  const [other] = booked();
  expect(bookingOf(Cms.eventBuilder(booked()).build())).toEqual([true, true, true]);
  // A single session can be passed in place of a list.
  expect(bookingOf(Cms.eventBuilder(other).build())).toEqual([false, false, false]);
  // Without sessions the full builder still sets both URLs, but leaves bulk booking undefined.
  expect(bookingOf(Cms.fullEventBuilder().build())).toEqual([false, true, true]);
});

it('fills in or leaves out the optional members of an event', () => {
  // Months count from 0, so this is 2 January 2024, a Tuesday, at 22:30:59 local time. Only Date
  // is replaced; timers keep working, so nothing that waits for them hangs.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 0, 2, 22, 30, 59) });
  const { buildContent, buildContentSummary } = MobileContent;
  // The second argument false leaves out optional members such as bookingUrl.
  const bare = { ...buildContent({ type: 'Event' }, false) };
  expect(bare).not.toHaveProperty('bookingUrl');
  expect(bare).toMatchObject({ contentId: 'event content id', title: 'event title' });
  // The excluded date is the second Monday after the fixed day: the 8th is the first and the 15th
  // the second.
  expect(bare).toHaveProperty('eventVenues', [
    {
      venueName: 'event venue',
      eventSessions: [
        {
          // The first Monday is the 8th.
          time: { startDate: LocalDate.of(2024, 1, 2), excludedDates: [LocalDate.of(2024, 1, 15)] },
          price: { min: 10, max: 20 },
          language: ['EN', 'ZH'],
        },
      ],
    },
  ]);
  // Overrides reach into lists: the given latitude replaces the sample, and the longitude is
  // filled in from it.
  expect(buildContent({ eventVenues: [{ latlng: { lat: 5 } }] }, false)).toMatchObject({
    eventVenues: [{ latlng: { lat: 5, lng: 103.848 } }],
  });

  // The price of 0 gives way to the sample 10, while true for isFullDay is kept. The start date is
  // given as a string and becomes a date.
  const summary = buildContentSummary({ startDate: '2024-03-05', priceMin: 0, isFullDay: true });
  expect(summary).toMatchObject({ venueName: 'event venue', isMultiLocation: false, priceMin: 10, isFullDay: true });
  const { startDate, endDate, startTime, endTime } = summary as EventSummaryApiDomain;
  // Times have no seconds, so 22:30:59 becomes 22:30. The end is two hours later and wraps past
  // midnight to 00:30.
  expect([startDate, endDate, startTime, endTime].map(String)).toEqual(['2024-03-05', '2024-04-02', '22:30', '00:30']);
  // An explicit null differs from a missing venue name: it stays null and marks the event as
  // having several locations, whereas a missing name gets the sample.
  const nowhere = buildContentSummary({ venueName: null });
  expect([nowhere, 'contentId' in buildContentSummary({ type: 'Resource' })]).toMatchObject([
    { venueName: null, isMultiLocation: true },
    false,
  ]);
});

// Counting starts on the given day, so a Monday is its own number 1 and number 2 is a week later.
// From Tuesday the 2nd, number 1 is the 8th and number 2 the 15th. Number 0 returns the date
// unchanged, and the time of day is kept throughout.
it.each([
  ['2024-01-01T09:05', 1, '2024-01-01T09:05'],
  ['2024-01-01T09:05', 2, '2024-01-08T09:05'],
  ['2023-12-31T09:05', 1, '2024-01-01T09:05'],
  ['2024-01-02T09:05', 2, '2024-01-15T09:05'],
  ['2024-01-02T09:05', 0, '2024-01-02T09:05'],
])('from %s, finds Monday number %i', (date, count, monday) => {
  expect(String(MobileContent.getMonday(LocalDateTime.parse(date), count))).toBe(monday);
});

it('builds random lists', () => {
  const elements = ['a', 'b', 'c'];
  // Sorted because the order is random; three unique draws from three elements have to return each
  // of them once.
  expect(Utils.randomArray({ min: 3, max: 3, elements, unique: true }).sort()).toEqual(elements);
  // Unique elements run out, so the length is limited to 3 although at least 9 are requested.
  expect(Utils.randomArray({ min: 9, max: 9, elements, unique: true })).toHaveLength(3);
  // A generator takes precedence over the elements.
  expect(Utils.randomArray({ min: 2, max: 2, elements, generator: () => 'd' })).toEqual(['d', 'd']);
  // With neither elements nor a generator, the list still has the requested length but holds
  // undefined.
  expect(Utils.randomArray({ min: 2, max: 2 })).toEqual([undefined, undefined]);
  expect([0, 201].map((length) => Cms.makeString(length).length)).toEqual([0, 201]);
});

it('plays the scenario in the name of a facility', () => {
  const { buildFacilities, buildFacilityAvailability, buildRequestBookingDetails } = Tcms;
  // The default of 2 gives 16 scenarios and 2 others. A count of 0 empties the list, and -1 leaves
  // the scenarios alone.
  expect([undefined, 0, -1].map((count) => buildFacilities(count).length)).toEqual([18, 0, 16]);
  const slots = buildFacilityAvailability(DAY, 5, 0);
  for (const { startDateTime, endDateTime } of slots) {
    // Slots start on the hour, from 07:00 to 19:00 at the latest.
    expect(startDateTime).toMatch(/^2024-02-29T(?:0[7-9]|1\d):00:00$/);
    expect(LocalDateTime.parse(startDateTime).plusHours(1)).toEqual(LocalDateTime.parse(endDateTime));
  }
  // The invalid date doesn't matter, because no slots are requested.
  expect(buildFacilityAvailability('never', 0)).toEqual([]);
  expect(() => buildFacilityAvailability('2023-02-29', 1)).toThrow();

  // Looks up the facility by its name to prove that its id is also a key in the table of
  // confirmation errors.
  const failing = buildFacilities().find(({ name }) => name === 'Confirm / release booking - C001 Error');
  expect(buildRequestBookingDetails(failing?.facilityID ?? '', slots).bookingReferenceNo).toMatch(/^APP\d{1,5}-C001$/);
  // The id f belongs to no scenario, so the booking succeeds. Without payment the total is 0.
  expect(buildRequestBookingDetails('f', slots, 0, false)).toMatchObject({
    bookingReferenceNo: expect.stringMatching(/^APP\d{5,10}$/),
    bookingCharges: { total: 0 },
  });
  // Asks for 2 and then 9 of the 5 slots. The distinct charge ids show that no slot is listed
  // twice and that the second list stops at 5.
  const taken = [2, 9].map((count) => buildRequestBookingDetails('f', slots, count).unavailableslots ?? []);
  expect(taken.map((list) => new Set(list.map(({ chargeID }) => chargeID)).size)).toEqual([2, 5]);
});
