export * from './bookings';
export * as Errors from './errors';
export * from './facilities';
