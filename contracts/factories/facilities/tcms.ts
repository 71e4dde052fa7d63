export {
  buildCheckEligibilityDetails,
  buildCheckEligibilityRequestBody,
  buildRequestBookingDetails,
  buildRequestBookingRequestBody,
} from './bookings';
export { buildFacilities, buildFacilityAvailability, buildFacilityDetails } from './facilities';
