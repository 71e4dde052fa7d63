import type { EnumValue } from '../core';

/** Cookies that tell the product's web pages on which device and platform the web view runs. */
export const QELUserAuthCookieKey = { PLATFORM: 'qel_platform', DEVICE_ID: 'qel_device-id' } as const;
export type QELUserAuthCookieKey = EnumValue<typeof QELUserAuthCookieKey>;
