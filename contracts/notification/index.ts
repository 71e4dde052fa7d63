export * as InboxV2 from './inbox';
export * as Push from './push';
