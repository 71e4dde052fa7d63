import type { EnumValue } from '../core';

/** The cookies that tell the product's pages in a web view which device and platform they run on. */
export const QELUserAuthCookieKey = { PLATFORM: 'qel_platform', DEVICE_ID: 'qel_device-id' } as const;
export type QELUserAuthCookieKey = EnumValue<typeof QELUserAuthCookieKey>;
