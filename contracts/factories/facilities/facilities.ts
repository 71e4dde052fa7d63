/*
 * Builds facilities, their details and their bookable slots for tests and mocked responses. The
 * list of facilities starts with fixed scenarios, whose ids other builders look up to choose an
 * outcome, and ends with random ones. List entries and details share one base record, and the
 * details also include a slot from the availability builder. The place and the map image come from
 * the same sample coordinates, so they agree with each other.
 */
import { LocalDate } from '@js-joda/core';
import {
  Facility,
  FacilityAvailabilityFull,
  FacilityDetailsFull,
  Utility,
} from '../../facility-booking/tcms/facilities';
import { oneOf, shortId, streetName, wholeNumber } from '../random-values';
import { SamplePlace, SampleUrls } from '../sample-values';

/** Test scenarios, which every list of facilities contains. A facility's name tells what happens to its booking. */
const SCENARIOS = [
  ['You are using mocked book facilities data', 'mockedxx-1111-rrrr-1r1r-r1r1r1r1r1r1'],
  ['Get facility details - S001 Error', 's001xxxx-1111-rrrr-1r1r-r1r1r1r1r1r1'],
  ['Get facility details - S014 Error', 's014xxxx-1414-rrrr-1r4r-r1r4r1r4r1r4'],
  ['Get facility details - Timeout Error', 'timeoutx-1212-rrrr-1r2r-1r2r1r2r1r2r'],
  ['Request booking - S001 Error', 's001xxxx-1111-ssss-1s1s-s1s1s1s1s1s1'],
  ['Request booking - RB001 Error', 'rb001xxx-1111-aaaa-1a1a-a1a1a1a1a1a1'],
  ['Request booking - RB002 Error', 'rb002xxx-2222-bbbb-2b2b-b2b2b2b2b2b2'],
  ['Request booking - RB003 Error', 'rb003xxx-3333-bbbb-3b3b-b3b3b3b3b3b3'],
  ['Request booking - RB005 Error', 'rb005xxx-5555-eeee-5e5e-e5e5e5e5e5e5'],
  ['Confirm / release booking - C001 Error', 'pay001xx-1111-rrrr-1r1r-r1r1r1r1r1r1'],
  ['Confirm / release booking - CB001 Error', 'pay002xx-1111-rrrr-1r1r-r1r1r1r1r1r'],
  ['No payment', 'nopayxxx-1111-rrrr-1r1r-r1r1r1r1r1r'],
  ['No payment, unknown error on confirm booking', 'nopay001-1111-rrrr-1r1r-r1r1r1r1r1r'],
  ['No payment, CB001 error on confirm booking', 'nopay002-1111-rrrr-1r1r-r1r1r1r1r1r'],
  ['Not eligible 1', 's001xxxx-6666-ffff-6f6f-f6f6f6f6f6f6'],
  ['Not eligible 2', 'ce001xxx-7777-gggg-7g7g-g7g7g7g7g7g7'],
] as const;

const ORGANISATIONS = ['AH', 'BR', 'CT', 'DW', 'EF', 'FS', 'GC', 'HK', 'LW', 'MV', 'NO', 'OR', 'PT', 'SD', 'TR', 'WA'];

const { lat, lng, street, postalCode } = SamplePlace;
/**
 * Uses the same coordinates as the latitude and longitude of each facility, so the picture shows
 * the place that the record names.
 */
const MAP_QUERY = `layerchosen=default&latitude=${lat}&longitude=${lng}&zoom=17&height=512&width=512`;

/**
 * The defaults also apply if undefined is passed, which lets facility() forward its optional
 * arguments. The purpose id is derived from the facility id: an id of abc gives purpose-abc.
 */
const buildFacilityBase = (name = streetName(), facilityID = shortId()) => ({
  facilityID,
  name,
  purposeID: `purpose-${facilityID}`,
  organisationCode: oneOf(ORGANISATIONS),
  addressBlock: '111',
  addressStreet: street,
  postalCode,
  featureImage: `${SampleUrls.nationalMap}/api/staticmap/getStaticImage?${MAP_QUERY}`,
});

/**
 * Without arguments, this makes a facility with a random name and id. The coordinates are numbers
 * in the sample, but the record takes them as strings.
 */
const facility = (name?: string, id?: string) =>
  new Facility({
    ...buildFacilityBase(name, id),
    facilityType: 'VOID DECK',
    latitude: String(lat),
    longitude: String(lng),
  });

/** Returns the facilities for all scenarios and `count` others. The list is empty if `count` is 0. */
export function buildFacilities(count: number | null = 2): Facility[] {
  // Null and 0 both end here, without the scenarios. A negative count passes, but Array.from
  // treats a negative length as 0, so -1 gives the 16 scenarios alone.
  if (!count) return [];
  return [...SCENARIOS.map(([name, id]) => facility(name, id)), ...Array.from({ length: count }, () => facility())];
}

/**
 * The day prints itself as yyyy-MM-dd and the hour is padded to two digits, so hour 7 on
 * 2024-02-29 becomes 2024-02-29T07:00:00.
 */
const atHour = (day: LocalDate, hour: number) => `${day}T${String(hour).padStart(2, '0')}:00:00`;

/** Creates slots of one hour at random times. The date has the format "yyyy-MM-dd". */
export function buildFacilityAvailability(
  date: string,
  slotCount?: number | null,
  utilityCount?: number | null,
): FacilityAvailabilityFull[] {
  // Null and undefined both ask for a random number, whereas 0 is kept and means no slots.
  const slots = slotCount ?? wholeNumber(0, 4);
  // Returns before the date is parsed, so an invalid date goes unnoticed if there are no slots.
  if (slots <= 0) return [];
  // Created once and shared: all slots of a call refer to the same array and the same utilities. A
  // change to one slot's utilities shows in the others.
  const utilities = Array.from(
    { length: utilityCount ?? wholeNumber(0, 2) },
    (_, index) =>
      new Utility({
        utilityID: `utility-id-${index}`,
        utilityName: `Utility number ${index}`,
        unit: 1,
        utilityChargeID: shortId(),
        utilityCharge: 10,
      }),
  );
  // Throws if the date doesn't exist, such as 2023-02-29.
  const day = LocalDate.parse(date);
  return Array.from({ length: slots }, () => {
    // The hours are drawn independently, so slots are unsorted and two of them can cover the same
    // hour. Tell them apart by chargeID. The latest start at 19 keeps the end at 20:00 on the same
    // day.
    const hour = wholeNumber(7, 19);
    return new FacilityAvailabilityFull({
      startDateTime: atHour(day, hour),
      endDateTime: atHour(day, hour + 1),
      chargeID: shortId(),
      charge: wholeNumber(10, 50),
      utilities,
    });
  });
}

/**
 * The texts go in as they are, so their own inline tags remain markup.
 */
const paragraphs = (...texts: string[]) => texts.map((text) => `<p class="ql-align-justify">${text}</p>`).join('');

const TERMS_OF_USAGE = paragraphs(
  'The booking and use of this facility are subject to the prevailing <strong>Terms and Conditions</strong> of the relevant Town Council and to additional requirements for the control of the pandemic. Please read them together with the personal data protection policy of the Town Council.',
  'Please refer to the web site of the Ministry of Health for the latest requirements.',
);
const CANCELLATION_POLICY = paragraphs(
  'Please send amendments and cancellations to the relevant Town Council at least <strong>7 days</strong> before the first day of the booking period. Otherwise booking fees and refundable deposits may be forfeited.',
  'The Town Council may end a booking at once if the applicant or the attendees break its terms, its data protection policy or the additional requirements.',
);

/**
 * Overrides come last and replace whole members. A new facilityID doesn't change purposeID, which
 * has already been derived from the generated id. The single slot is on the current day, so the
 * result depends on the clock.
 */
export const buildFacilityDetails = (overrides?: Partial<FacilityDetailsFull>): FacilityDetailsFull =>
  new FacilityDetailsFull({
    ...buildFacilityBase(),
    purposes: ['purpose1', 'purpose2'],
    availability: buildFacilityAvailability(LocalDate.now().toString(), 1, 1),
    termsOfUsage: TERMS_OF_USAGE,
    cancellationPolicy: CANCELLATION_POLICY,
    letterOfUndertaking: SampleUrls.product,
    fireSafetyAdvisory: 'link to the fire safety advisory',
    cookingAllowed: true,
    ...overrides,
  });
