// Requests and responses of the authoring service, by kind of content.
export * as Article from './article';
export * as Content from './content';
export * as EService from './eservice';
export * as EServiceMaintenance from './eservice-maintenance';
export * as Event from './event';
export * as EventSession from './event-session';
export * as Guide from './guide';
export * as ServiceBundle from './service-bundle';
