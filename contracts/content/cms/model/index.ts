// `EServiceMaintenance` isn't exported here: use its requests in `../dto`.
export * from '../../authoring-enumerations';
export { CMSUser } from './cms-user';
export { Article, Content, ContentView } from './content';
export { EService, EServiceGroup, EServiceSubGroup } from './eservice';
export { EventModel } from './event';
export { Guide } from './guide';
export { ServiceBundle } from './service-bundle';
export { SessionModel } from './session';
