export * as Email from './email';
export * as Feedback from './feedback';
export * as InboxV2 from './inbox';
export * as NotificationInbox from './notification-inbox';
export * as Push from './push';
export * as Reminder from './reminder';

// Text messages and one-time passwords: the service has these families, too, but nothing of them is shared.
export const Otp = {};
export const Sms = {};
