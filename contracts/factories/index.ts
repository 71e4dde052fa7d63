// Sample records for tests and the local backend. The app doesn't load this folder.
export * as AuthForwarder from './auth-forwarder';
export * as Benefits from './benefits';
export * as ContentFactory from './content';
export * as BookFacilities from './facilities';
export * as NotificationFactory from './notification';
export * as Preschool from './preschool';
export * as Utils from './utils';
