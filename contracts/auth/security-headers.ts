import { ApiRecord, type EnumValue, enumOf } from '../core';
import { QELUserAuthLevel, QELUserAuthPlatform } from './auth-enumerations';

/** Request headers that carry the authenticated user, agency or guest within the backend. */
export const QELSecurityHeaderKeys = enumOf({
  USER_ID: 'qel-user-id',
  USER_JWDXQB: 'qel-user-jwdxqb',
  USER_AUTH_LEVEL: 'qel-user-auth-level',
  USER_PLATFORM: 'qel-user-platform',
  USER_QKR: 'qel-user-qkr',
  GUEST_ID: 'qel-guest-id',
  AGENCY_APP_ID: 'qel-agency-app-id',
  AGENCY_NAME: 'qel-agency-name',
  QUILLORA_FORM_NAME: 'qel-quillora-form-name',
  QUILLORA_FORM_ID: 'qel-quillora-form-id',
  ADMIN_ID: 'qel-admin-id',
  ADMIN_USERNAME: 'qel-admin-username',
  ADMIN_JWDXQB: 'qel-admin-jwdxqb',
  ADMIN_AGENCY_USER_ID: 'qel-admin-agency-user-id',
  ADMIN_EMAIL: 'qel-admin-email',
  ADMIN_NAME: 'qel-admin-name',
  ADMIN_GROUPS: 'qel-admin-groups',
  ZIB_USER_ID: 'zib-user-id',
  ZIB_USER_EMAIL: 'zib-user-email',
  SYSTEM_ID: 'qel-system-id',
  LEGACY_AUTH_TYPE: 'qel-auth-type',
  LEGACY_AUTH_LEVEL: 'authlevel',
  LEGACY_KTWX: 'ktwx',
  LEGACY_AGENCY: 'agency',
  LEGACY_AGENCY_APP_ID: 'agency-app-id',
  USER_ROLES: 'qel-user-roles',
});
export type QELSecurityHeaderKeys = EnumValue<typeof QELSecurityHeaderKeys>;

/** Header names are in lower case, as servers provide them. */
type RequestHeaders = Readonly<Record<string, string | undefined>>;

export class QELAdminAuthHeaders extends ApiRecord<QELAdminAuthHeaders> {
  'qel-admin-id'?: string;
  'qel-admin-username'?: string;
  'qel-admin-jwdxqb'?: string;
  'qel-admin-agency-user-id'?: string;
  'qel-admin-email'?: string;
  'qel-admin-name'?: string;
  'qel-admin-groups'?: string;

  static from(headers: RequestHeaders): QELAdminAuthHeaders {
    return new QELAdminAuthHeaders({
      'qel-admin-id': headers['qel-admin-id'],
      'qel-admin-username': headers['qel-admin-username'],
      'qel-admin-jwdxqb': headers['qel-admin-jwdxqb'],
      'qel-admin-agency-user-id': headers['qel-admin-agency-user-id'],
      'qel-admin-email': headers['qel-admin-email'],
      'qel-admin-name': headers['qel-admin-name'],
      'qel-admin-groups': headers['qel-admin-groups'],
    });
  }
}

export class QELAgencyAuthHeaders extends ApiRecord<QELAgencyAuthHeaders> {
  'qel-agency-app-id'?: string;
  'qel-agency-name'?: string;

  static from(headers: RequestHeaders): QELAgencyAuthHeaders {
    return new QELAgencyAuthHeaders({
      'qel-agency-app-id': headers['qel-agency-app-id'],
      'qel-agency-name': headers['qel-agency-name'],
    });
  }
}

export class QELQuilloraAuthHeaders extends ApiRecord<QELQuilloraAuthHeaders> {
  'qel-quillora-form-name'?: string;
  'qel-quillora-form-id'?: string;

  static from(headers: RequestHeaders): QELQuilloraAuthHeaders {
    return new QELQuilloraAuthHeaders({
      'qel-quillora-form-id': headers['qel-quillora-form-id'],
      'qel-quillora-form-name': headers['qel-quillora-form-name'],
    });
  }
}

export class QELGuestAuthHeaders extends ApiRecord<QELGuestAuthHeaders> {
  'qel-guest-id'?: string;

  static from(headers: RequestHeaders): QELGuestAuthHeaders {
    return new QELGuestAuthHeaders({ 'qel-guest-id': headers['qel-guest-id'] });
  }
}

export class QELUserAuthHeaders extends ApiRecord<QELUserAuthHeaders> {
  'qel-user-id'?: string;
  'qel-user-jwdxqb'?: string;
  'qel-user-auth-level'?: QELUserAuthLevel;
  'qel-user-platform'?: QELUserAuthPlatform;

  static from(headers: RequestHeaders): QELUserAuthHeaders {
    return new QELUserAuthHeaders({
      'qel-user-id': headers['qel-user-id'],
      'qel-user-jwdxqb': headers['qel-user-jwdxqb'],
      // An empty string would be converted to level 0.
      'qel-user-auth-level': QELUserAuthLevel.fn.toEnumValue(headers['qel-user-auth-level'] || undefined),
      'qel-user-platform': QELUserAuthPlatform.fn.toEnumValue(headers['qel-user-platform']),
    });
  }
}

export class QELRolesAuthHeaders extends ApiRecord<QELRolesAuthHeaders> {
  'qel-user-roles'?: string;

  static from(headers: RequestHeaders): QELRolesAuthHeaders {
    return new QELRolesAuthHeaders({ 'qel-user-roles': headers['qel-user-roles'] });
  }
}
