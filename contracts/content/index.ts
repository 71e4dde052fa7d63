// Import `Category`, `Topic` and `TargetAudience` from `classification.ts`.
export * as ContentBooking from './booking';
export * as Cms from './cms';
export * as CmsExternal from './cms-external';
export { BookingType, ContentEventType, ContentType, EventAreaZone, SessionType } from './content-enumerations';
export * as MobileContent from './mobile-content';
