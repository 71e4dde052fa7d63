export * as Email from './email';
export * as Feedback from './feedback';
export * as InboxV2 from './inbox';
export * as NotificationInbox from './notification-inbox';
export * as Push from './push';
export * as Reminder from './reminder';

// The service also sends text messages and one-time passwords, but has no shared records for them.
export const Otp = {};
export const Sms = {};
