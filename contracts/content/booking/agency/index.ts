// The same operations as organisers call them for somebody else.
export * from './book-event-session';
export * from './event-session-status';
export * from './update-user-booking';
export * from './user-booking';
export * from './withdraw-event-session';
