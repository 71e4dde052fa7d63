/*
 * Checks the booking contracts from both sides: which request fields validation rejects, and what
 * the response converters build. Valid sample inputs come first, and the table of cases changes
 * one copy at a time and lists the exact failures. The later tests convert responses to class
 * instances and, for some, back to plain data. The last ones cover the encoded payment route and
 * the lookup of error codes.
 */
import { ZonedDateTime } from '@js-joda/core';
import { expect, it } from 'vitest';
import { ErrorCodeV2, plainToInstance, sampleJwdxqb, validateRecord } from '../core';
import { buildCheckEligibilityRequestBody, buildFacilityAvailability } from '../factories/facilities/tcms';
import {
  CheckEligibility,
  Common,
  ConfirmSlots,
  CreateSequentialSession,
  GetFacilityDetails,
  GetStripeRedirect,
  PaymentWebhook,
  RequestFacilityBooking,
  RetrieveSessionData,
  SaveContactInformation,
  SearchFacilities,
  Tcms,
} from './index';

/**
 * A complete, valid query. Cases copy it with a spread and override single fields, so a failure
 * can come only from the changed field.
 */
const search = {
  purpose: 'Wedding',
  fromDate: '2030-03-01',
  toDate: '2030-03-31',
  latitude: '1.3',
  longitude: '103.8',
};
/**
 * Leaves out `toDate`, which is optional for facility details but required for a search.
 */
const details = { facilityID: 'f', fromDate: '2030-03-01', purposeID: 'p' };
/**
 * The sample id replaces the factory's value so that the base case passes the id check. One case
 * below puts in 'S1234567X' to make that check fail.
 */
const applicant = { ...buildCheckEligibilityRequestBody('BBQ'), applicantKTWX: sampleJwdxqb() };
/**
 * The spread yields a plain object without a class, which the strict comparison of `availability`
 * below relies on.
 */
const slot = { ...buildFacilityAvailability('2030-03-01', 1, 1)[0] };
const redirectUrls = {
  listingResult: 'https://kindora.example/results',
  listingDetails: 'https://kindora.example/details',
  retrieveRecordia: 'https://kindora.example/recordia',
};
const chosen = { facilityId: 'f', selectedDate: '2030-03-01', purposeId: 'p', purpose: 'Wedding', redirectUrls };
/**
 * One phone number is a number and the other is text, so the valid case covers both forms of
 * input.
 */
const contact = {
  seqId: 's',
  mainContactNumber: 81234567,
  mainContactEmail: 'maren@post.example',
  secondaryContactName: 'Ivo',
  secondaryContactNumber: '91234567',
  secondaryContactEmail: 'ivo@post.example',
};

/**
 * The classes are taken out of the descriptors because the index exports the descriptors, not the
 * records themselves.
 */
const { SearchFacilitiesRequestQueryApiDomain: Search } = SearchFacilities.Domain;
const { GetFacilityDetailsRequestQueryApiDomain: Details } = GetFacilityDetails.Domain;
const { CheckEligibilityRequestBodyApiDomain: Eligibility } = CheckEligibility.Domain;
const { RequestFacilityBookingRequestBodyApiDomain: Booking } = RequestFacilityBooking.Domain;
const { CreateSequentialSessionRequestApiDomain: Session } = CreateSequentialSession.Domain;
const { SaveContactInformationRequestBodyApiDomain: Contact } = SaveContactInformation.Domain;
const { ConfirmOrReleaseBookingRequestBodyApiDomain: Confirmation } = ConfirmSlots.Domain;

// Each row has a class, an input and the expected failures in order; an empty list means that the
// input is valid. A field set to undefined counts as missing. The date rows mark the edge of the
// date-only rule: 'T00:00' passes, but 'T09:00' fails, and so does midnight with a 'Z'.
it.each<[new () => object, object, string[]]>([
  [Search, search, []],
  [Search, { ...search, toDate: undefined }, ['toDate: should not be missing']],
  [Search, { ...search, fromDate: '2030-03-01T09:00' }, ['fromDate: should not have a time component']],
  [Search, { ...search, fromDate: '2030-03-01T00:00' }, []],
  [Search, { ...search, fromDate: '2030-03-01T00:00Z' }, ['fromDate: should not have a time component']],
  [Search, { ...search, postalCode: '' }, ['postalCode: should not be empty']],
  [Details, details, []],
  [Details, { ...details, toDate: '' }, ['toDate: should not be empty']],
  [Eligibility, { ...applicant, applicantAddressFloor: undefined, applicantAddressUnit: undefined }, []],
  [Eligibility, { ...applicant, applicantKTWX: 'S1234567X' }, ['applicantKTWX: should be a valid KTWX/XQB']],
  [Eligibility, { ...applicant, applicantAddressUnit: '' }, ['applicantAddressUnit: should not be empty']],
  [Eligibility, { ...applicant, wedding: {} }, ['wedding.relationship: should not be missing']],
  [
    Eligibility,
    { ...applicant, funeral: { ...applicant.funeral, deceasedAddressFloor: '' } },
    ['funeral.deceasedAddressFloor: should not be empty'],
  ],
  [Booking, { seqId: 's', bookingTimeslots: [slot] }, []],
  [Booking, { seqId: 's' }, ['bookingTimeslots: should not be missing']],
  [
    Booking,
    {
      seqId: 's',
      bookingTimeslots: [{ ...slot, endDateTime: '10:00', utilities: [{ ...slot.utilities?.[0], unit: '1' }] }],
    },
    [
      'bookingTimeslots.0.endDateTime: should be an ISO 8601 date time',
      'bookingTimeslots.0.utilities.0.unit: should be a number',
    ],
  ],
  [Session, { extraData: chosen }, []],
  [
    Session,
    {
      extraData: {
        ...chosen,
        facilityId: undefined,
        facilityID: 'f',
        redirectUrls: { ...redirectUrls, listingResult: '' },
      },
    },
    ['extraData.facilityId: should not be missing', 'extraData.redirectUrls.listingResult: should not be empty'],
  ],
  [Contact, contact, []],
  [
    Contact,
    { ...contact, mainContactNumber: 123, secondaryContactName: '' },
    ['mainContactNumber: should be a valid QZ phone number', 'secondaryContactName: should not be empty'],
  ],
  [Confirmation, { seqId: '' }, ['seqId: should not be empty']],
])('%o finds these invalid fields: $2', async (type, dto, wrong) => {
  // The input must become an instance first, because the validation rules belong to the class and
  // a plain object has none.
  const failures = await validateRecord(plainToInstance(type, dto));
  // Comparing the whole list also catches an extra failure, a second message for the same field or
  // a change of order.
  expect(failures.map(({ path, message }) => `${path}: ${message}`)).toEqual(wrong);
});

it('reads the facilities of a search, and leaves the entries of a facility unchanged', () => {
  const { Transformers } = SearchFacilities;
  const found = Transformers.transformSearchFacilitiesResponseApiDtoToDomain({ data: [{ name: 'Deck 12' }] });
  // Shows that the elements of the list are converted too, not just the response around them.
  expect(found.data[0]).toBeInstanceOf(Tcms.Facility);
  // The writer gets the list itself, not the response, and returns a list again.
  expect(Transformers.transformSearchFacilitiesResponseDataApiDomainToDto(found.data)).toEqual([{ name: 'Deck 12' }]);
  const { data } = GetFacilityDetails.Transformers.transformGetFacilityResponseApiDtoToDomain({
    data: { availability: [slot] },
  });
  // `toStrictEqual` also compares classes, so this fails if the entries ever become class
  // instances. `toEqual` wouldn't notice.
  expect(data.availability).toStrictEqual([slot]);
});

it("reads a booking's charges, or the slots that are already taken", async () => {
  // Takes the inner `data`, so the inputs below have no `data` wrapper.
  const read = RequestFacilityBooking.Transformers.transformRequestFacilityBookingResponseApiDtoToDomain;
  const booked = read({ bookingReferenceNo: 'b-1', bookingCharges: { total: 12 }, unavailableslots: null });
  expect(booked.bookingCharges).toBeInstanceOf(Tcms.BookingCharges);
  // `unavailableslots` is null here and still passes, because the field has no validator.
  expect(await validateRecord(booked)).toEqual([]);
  const refused = read({ bookingReferenceNo: null, bookingCharges: null, unavailableslots: [slot] });
  expect(refused.unavailableslots?.[0]).toBeInstanceOf(Tcms.TimeSlots);
  // The two failures are the null reference and the null charges. The converter itself accepted
  // both.
  expect(await validateRecord(refused)).toHaveLength(2);
});

it('reads the start of a booking and the time of its payment', () => {
  const session = {
    bookingInformation: { bookingStartTime: '2030-03-01T09:00+08:00[Etc/GMT-8]', room: 'B' },
    userDetails: { name: 'M' },
  };
  const {
    transformRetrieveExistingSessionDataResponseDataApiDtoToDomain: readSession,
    transformRetrieveExistingSessionDataResponseDataApiDomainToDto: writeSession,
  } = RetrieveSessionData.Transformers;
  expect(readSession(session).bookingInformation.bookingStartTime).toBeInstanceOf(ZonedDateTime);
  // The round trip shows that the zone in brackets is kept and that undeclared fields such as
  // `room` and `name` aren't dropped.
  expect(writeSession(readSession(session))).toEqual(session);

  const { transformPaymentWebhookRequestBodyApiDtoToDomain: readPayment } = PaymentWebhook.Transformers;
  // An offset without a zone name is enough here. The hour stays 9 as written; a conversion to UTC
  // would give 1.
  expect(readPayment({ paymentSuccessDateTime: '2030-03-01T09:00+08:00' }).paymentSuccessDateTime?.hour()).toBe(9);
});

it('encodes the session id in the query', () => {
  // Unencoded, the `&` would end the id at 'a' and start a second parameter `b`. The `$` makes
  // sure that nothing follows the id.
  expect(GetStripeRedirect.route('a&b=1')).toMatch(/\?sessionId=a%26b%3D1$/);
});

it('finds error codes of both systems by received text', () => {
  const { toEnumKey, toEnumValue } = Common.BookFacilitiesErrorCodeNames.fn;
  // The lookup ignores case, and a code that isn't defined gives undefined instead of an error.
  expect([toEnumValue('bf004'), toEnumKey('BF004'), toEnumValue('BF006')]).toEqual([
    'BF004',
    'NOT_ELIGIBLE',
    undefined,
  ]);
  expect(ErrorCodeV2.fromCode('BF005')).toMatchObject({ httpStatusCode: 400, message: 'Invalid session' });
  const messages = Tcms.Errors.TcmsErrorMessageMap;
  // The messages are in a map, so a code without an entry gives undefined and the caller needs its
  // own fallback text.
  expect([messages.get('RB005'), messages.get('RB004')]).toEqual(['Slot already booked', undefined]);
});
