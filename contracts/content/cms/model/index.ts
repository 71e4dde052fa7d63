// What content is made of. `EServiceMaintenance` is known by its requests only.
export * from '../../authoring-enumerations';
export { CMSUser } from './cms-user';
export { Article, Content, ContentView } from './content';
export { EService, EServiceGroup, EServiceSubGroup } from './eservice';
export { EventModel } from './event';
export { Guide } from './guide';
export { ServiceBundle } from './service-bundle';
export { SessionModel } from './session';
