import { ApiRecord, extending, ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../core';
import type { QELUserAuthLevel } from './auth-enumerations';
import { QELUserTokenData } from './user-token-data';

export class CheckTokenV3ResponseDataApiDomain extends ApiRecord<CheckTokenV3ResponseDataApiDomain> {
  qelUserId!: string;
  authLevel!: QELUserAuthLevel;
}

export class CheckTokenV3ResponseApiDomain extends ServiceResponseBodyApiDomain<CheckTokenV3ResponseApiDomain> {
  @Type(() => CheckTokenV3ResponseDataApiDomain) data!: CheckTokenV3ResponseDataApiDomain;
}

export class CheckTokenV2ResponseDataApiDomain extends ApiRecord<CheckTokenV2ResponseDataApiDomain> {
  authLevel!: QELUserAuthLevel;
}

export class CheckTokenResponseDataApiDomain extends extending(
  CheckTokenV2ResponseDataApiDomain,
)<CheckTokenResponseDataApiDomain> {
  /** Only version 1 of the route returns the token data. */
  @Type(() => QELUserTokenData) tokenData?: QELUserTokenData;
}

/** Response of versions 1 and 2 of the route. */
export class CheckTokenResponseApiDomain extends ServiceResponseBodyApiDomain<CheckTokenResponseApiDomain> {
  @Type(() => CheckTokenResponseDataApiDomain) data!: CheckTokenResponseDataApiDomain;
}

export const CheckToken = {
  method: 'GET',
  route: '/auth-forwarder/api/v1/check-token',
  routeV2: '/auth-forwarder/api/v2/check-token',
  routeV3: '/auth-forwarder/api/auth-user/check-token/v3',
  Domain: {
    CheckTokenV3ResponseDataApiDomain,
    CheckTokenV3ResponseApiDomain,
    CheckTokenV2ResponseDataApiDomain,
    CheckTokenResponseDataApiDomain,
    CheckTokenResponseApiDomain,
  },
  Transformers: {
    transformCheckTokenResponseDataApiDomainToDto: toDto(CheckTokenResponseDataApiDomain),
    transformCheckTokenResponseApiDtoToDomain: toDomain(CheckTokenResponseApiDomain),
    transformCheckTokenV3ResponseDataApiDomainToDto: toDto(CheckTokenV3ResponseDataApiDomain),
    transformCheckTokenV3ResponseApiDtoToDomain: toDomain(CheckTokenV3ResponseApiDomain),
  },
} as const;
