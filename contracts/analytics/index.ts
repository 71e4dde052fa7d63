export * as Benefits from './benefits';
export * as Eservice from './eservice';
export * as Events from './events';
export * as Homepage from './homepage';
export * from './vocabulary';
