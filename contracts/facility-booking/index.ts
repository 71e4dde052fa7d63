// An operation's records and converters are members of its descriptor.
export {
  CheckPaymentAndUpdateBookingStatus,
  ConfirmSlots,
  ReleaseSlots,
  RequestFacilityBooking,
} from './book-slots';
export { BookingStatusAction, EBookingStatus, EPurpose } from './booking-enumerations';
export {
  CreateSequentialSession,
  GetRedirectUrl,
  RetrieveSessionData,
  SaveContactInformation,
} from './booking-session';
export * as Common from './error-codes';
export { CheckEligibility, GetFacilityDetails, SearchFacilities } from './find-facilities';
export { GetStripeRedirect, PaymentWebhook, StartPayment } from './pay-booking';
export * as Tcms from './tcms';
