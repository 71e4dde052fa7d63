// `Category`, `Topic` and `TargetAudience` are imported from `classification.ts` itself.
export { BookingType, ContentEventType, ContentType, EventAreaZone, SessionType } from './content-enumerations';
