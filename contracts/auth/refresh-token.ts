import { ServiceResponseBodyApiDomain, toDomain, toDto } from '../core';

export class RefreshTokenResponseApiDomain extends ServiceResponseBodyApiDomain<RefreshTokenResponseApiDomain> {}

const Domain = { RefreshTokenResponseApiDomain } as const;

export const RefreshToken = {
  method: 'POST',
  route: '/auth-forwarder/api/v1/refresh-token',
  Domain,
  Transformers: {
    transformRefreshTokenResponseDataApiDomainToDto: toDto(RefreshTokenResponseApiDomain),
    transformRefreshTokenResponseApiDtoToDomain: toDomain(RefreshTokenResponseApiDomain),
  },
} as const;

export const ZibSsoRefreshToken = {
  method: 'POST',
  route: '/auth-forwarder/api/auth-zib-user/refresh-token/v1',
  Domain,
} as const;
