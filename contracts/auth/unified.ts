import { ApiRecord, ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../core';
import { AuthType } from './auth-enumerations';

/** State of one kind of login. The constructor of each subclass sets `authType`. */
class AAuthState<Self> extends ApiRecord<Self> {
  authType!: AuthType;
}

export class NoTokenAuthState extends AAuthState<NoTokenAuthState> {
  constructor(plain?: Partial<NoTokenAuthState>) {
    super({ ...plain, authType: AuthType.NONE });
  }
}

export class AuventAuthState extends AAuthState<AuventAuthState> {
  constructor(plain?: Partial<AuventAuthState>) {
    super({ ...plain, authType: AuthType.AUVENT });
  }
}

export class OrgventAuthState extends AAuthState<OrgventAuthState> {
  constructor(plain?: Partial<OrgventAuthState>) {
    super({ ...plain, authType: AuthType.ORGVENT });
  }
}

export class GuestAuthState extends AAuthState<GuestAuthState> {
  constructor(plain?: Partial<GuestAuthState>) {
    super({ ...plain, authType: AuthType.GUEST });
  }
}

export class ZibAadAuthState extends AAuthState<ZibAadAuthState> {
  constructor(plain?: Partial<ZibAadAuthState>) {
    super({ ...plain, authType: AuthType.ZIBAAD });
  }
}

export class CheckTokenUnifiedResponseDataApiDomain extends ApiRecord<CheckTokenUnifiedResponseDataApiDomain> {
  @Type(() => AuventAuthState) auvent?: AuventAuthState;
  @Type(() => OrgventAuthState) orgvent?: OrgventAuthState;
  @Type(() => GuestAuthState) guest?: GuestAuthState;
  @Type(() => ZibAadAuthState) zibAad?: ZibAadAuthState;
}

export class CheckTokenUnifiedResponseApiDomain extends ServiceResponseBodyApiDomain<CheckTokenUnifiedResponseApiDomain> {
  @Type(() => CheckTokenUnifiedResponseDataApiDomain) data!: CheckTokenUnifiedResponseDataApiDomain;
}

export const CheckTokenUnified = {
  method: 'GET',
  route: '/auth-forwarder/api/auth-unified/check-token/v1',
  Domain: {
    NoTokenAuthState,
    AuventAuthState,
    OrgventAuthState,
    GuestAuthState,
    ZibAadAuthState,
    CheckTokenUnifiedResponseDataApiDomain,
    CheckTokenUnifiedResponseApiDomain,
  },
  Transformers: {
    transformCheckTokenUnifiedResponseApiDtoToDomain: toDomain(CheckTokenUnifiedResponseApiDomain),
    transformCheckTokenUnifiedResponseApiDomainToDto: toDto(CheckTokenUnifiedResponseApiDomain),
  },
} as const;

export const RefreshTokenUnified = {
  method: 'POST',
  route: '/auth-forwarder/api/auth-unified/refresh-token/v1',
} as const;

export class UserRolesResponseDataApiDomain extends ApiRecord<UserRolesResponseDataApiDomain> {}

export class UserRolesResponseApiDomain extends ServiceResponseBodyApiDomain<UserRolesResponseApiDomain> {
  @Type(() => UserRolesResponseDataApiDomain) data!: UserRolesResponseDataApiDomain;
}

export const UserRolesUnified = {
  method: 'GET',
  route: '/auth-forwarder/api/auth-unified/user-roles/v1',
  Domain: { UserRolesResponseDataApiDomain, UserRolesResponseApiDomain },
  Transformers: {
    transformUserRolesUnifiedResponseApiDtoToDomain: toDomain(UserRolesResponseApiDomain),
    transformUserRolesUnifiedResponseApiDomainToDto: toDto(UserRolesResponseApiDomain),
  },
} as const;
