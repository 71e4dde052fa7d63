// The same operations for organisers, who call them on behalf of another person.
export * from './book-event-session';
export * from './event-session-status';
export * from './update-user-booking';
export * from './user-booking';
export * from './withdraw-event-session';
