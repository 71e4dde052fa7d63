export * as InboxV2 from './inbox';
