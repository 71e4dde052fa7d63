/*
 * Builds the request and response bodies for booking a facility and for checking eligibility.
 * Booking requests take their slots from buildFacilityAvailability, while booking responses work
 * on slots that the caller passes in. The facility id and the number of unavailable slots decide
 * the outcome of a booking: a list of taken slots, a reference with an error code or a plain
 * reference. Ids, digits and amounts are drawn anew on each call, so two results are rarely equal.
 */
import {
  RequestFacilityBookingRequestBodyApiDomain,
  type RequestFacilityBookingResponseDataApiDomain,
} from '../../facility-booking/book-slots';
import { EPurpose } from '../../facility-booking/booking-enumerations';
import {
  CheckEligibilityRequestBodyApiDomain,
  type CheckEligibilityResponseDataApiDomain,
} from '../../facility-booking/find-facilities';
import { FacilityAvailabilityBase, TimeSlots } from '../../facility-booking/tcms/facilities';
import { digits, shortId, wholeNumber } from '../random-values';
import { SamplePlace } from '../sample-values';
import { randomArray } from '../utils';
import { buildFacilityAvailability } from './facilities';

/**
 * Takes the same arguments as buildFacilityAvailability: date, slot count and utility count.
 * Without a slot count the number is random and can be 0, which leaves the request with no slots.
 * Each slot is copied member by member so that its charge stays out of the request.
 */
export const buildRequestBookingRequestBody = (
  ...availability: Parameters<typeof buildFacilityAvailability>
): RequestFacilityBookingRequestBodyApiDomain =>
  new RequestFacilityBookingRequestBodyApiDomain({
    seqId: 'someseqid',
    bookingTimeslots: buildFacilityAvailability(...availability).map(
      ({ startDateTime, endDateTime, chargeID, utilities }) =>
        new FacilityAvailabilityBase({ startDateTime, endDateTime, chargeID, utilities }),
    ),
  });

/** Error codes for the confirmation of a booking, by facility. */
const CONFIRMATION_ERRORS: ReadonlyMap<string, string> = new Map([
  ['nopay001-1111-rrrr-1r1r-r1r1r1r1r1r', 'C001'],
  ['nopay002-1111-rrrr-1r1r-r1r1r1r1r1r', 'CB001'],
  ['pay001xx-1111-rrrr-1r1r-r1r1r1r1r1r1', 'C001'],
  ['pay002xx-1111-rrrr-1r1r-r1r1r1r1r1r', 'CB001'],
]);

/**
 * Returns the slots that are already taken, or a successful booking. If its confirmation is to fail, the booking's
 * reference contains the error code.
 */
export function buildRequestBookingDetails(
  facilityId: string,
  slots: readonly TimeSlots[],
  unavailableCount = 0,
  payable = true,
): RequestFacilityBookingResponseDataApiDomain {
  // Taken slots win over the confirmation error of the facility, because this branch returns
  // first.
  if (unavailableCount > 0) {
    // Capped at the slots on offer: 9 unavailable of 5 slots gives 5. With no slots the list is
    // empty, but still not null.
    const count = Math.min(unavailableCount, slots.length);
    const taken = randomArray({ min: count, max: count, elements: slots, unique: true });
    return {
      bookingReferenceNo: null,
      bookingCharges: null,
      unavailableslots: taken.map(
        ({ startDateTime, endDateTime, chargeID }) => new TimeSlots({ startDateTime, endDateTime, chargeID }),
      ),
    };
  }
  // The whole id has to match a key, so these keys must stay equal to the ids of the scenarios in
  // buildFacilities. Other ids give undefined and thus a reference of digits only.
  const error = CONFIRMATION_ERRORS.get(facilityId);
  // The amounts are drawn independently, so the total is not their sum. Dividing 100 to 500 by 100
  // gives a tax from 1.00 to 5.00 in whole cents.
  return {
    bookingReferenceNo: error ? `APP${digits(1, 5)}-${error}` : `APP${digits(5, 10)}`,
    bookingCharges: {
      facilityUsage: wholeNumber(10, 50),
      utilityUsage: wholeNumber(10, 50),
      taxamount: wholeNumber(100, 500) / 100,
      deposit: wholeNumber(10, 100),
      waiver: wholeNumber(10, 50),
      total: payable ? wholeNumber(10, 200) : 0,
    },
    unavailableslots: null,
  };
}

/** Address of the applicant and of a deceased person. */
const ADDRESS = { block: '2', street: SamplePlace.street, floor: '17', unit: '07', postalCode: SamplePlace.postalCode };

/** The applicant's identity number is random and fails validation. Replace it if the record has to be valid. */
export function buildCheckEligibilityRequestBody(purpose: EPurpose): CheckEligibilityRequestBodyApiDomain {
  const { block, street, floor, unit, postalCode } = ADDRESS;
  // Purposes other than WEDDING all get the funeral member, so a request for a BBQ carries it as
  // well.
  const occasion =
    purpose === EPurpose.WEDDING
      ? { wedding: { relationship: 'Daughter' } }
      : {
          funeral: {
            deceasedName: 'Ivo Tarn',
            deceasedAddressBlock: block,
            deceasedAddressStreet: street,
            deceasedAddressFloor: floor,
            deceasedAddressUnit: unit,
            deceasedAddressPostalCode: postalCode,
            deceasedRelationship: 'Daughter',
            deceasedDateOfDeath: '18-01-2021',
          },
        };
  return new CheckEligibilityRequestBodyApiDomain({
    facilityID: shortId(),
    purpose,
    applicantKTWX: shortId(),
    applicantName: 'Maren Solvik',
    applicantDOB: '22-11-1980',
    applicantAddressBlock: block,
    applicantAddressStreet: street,
    applicantAddressFloor: floor,
    applicantAddressUnit: unit,
    applicantAddressPostalCode: postalCode,
    ...occasion,
  });
}

export const buildCheckEligibilityDetails = (): CheckEligibilityResponseDataApiDomain => ({
  checkReferenceNo: shortId(),
});
