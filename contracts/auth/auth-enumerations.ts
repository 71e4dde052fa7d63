import { type EnumValue, enumOf } from '../core/enumerations';

/** The kinds of consent that the login page can ask for. */
export const ULKConsentType = { BASIC: 'BASIC', FULL: 'FULL', ORGVENT: 'ORGVENT' } as const;
export type ULKConsentType = EnumValue<typeof ULKConsentType>;

export const AuthType = {
  NONE: 'NONE',
  AUVENT: 'AUVENT',
  ORGVENT: 'ORGVENT',
  GUEST: 'GUEST',
  ZIBAAD: 'ZIBAAD',
} as const;
export type AuthType = EnumValue<typeof AuthType>;

export const ZibConsentType = { ZIB_AAD: 'ZIB_AAD' } as const;
export type ZibConsentType = EnumValue<typeof ZibConsentType>;

export const JwtConsentType = { JORVEL_MOBILE: 'JORVEL_MOBILE' } as const;
export type JwtConsentType = EnumValue<typeof JwtConsentType>;

/** Each value is the name of the security header that carries the identifier. */
export const UserIdentifierType = {
  ZIB_USER: 'zib-user-id',
  QEL_USER: 'qel-user-id',
  AGENCY_APP: 'agency-app-id',
} as const;
export type UserIdentifierType = EnumValue<typeof UserIdentifierType>;

/** `L0`: no session. `L1`: a known user whose session has expired. `L2`: an active session. */
export const QELUserAuthLevel = enumOf({ L0: 0, L1: 1, L2: 2 });
export type QELUserAuthLevel = EnumValue<typeof QELUserAuthLevel>;

export const QELUserAuthPlatform = enumOf({ MOBILE: 'MOBILE', WEB: 'WEB', WEBVIEW: 'WEBVIEW' });
export type QELUserAuthPlatform = EnumValue<typeof QELUserAuthPlatform>;
