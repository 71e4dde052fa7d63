import { ApiRecord, ServiceResponseBodyApiDomain, Type } from '../core';

export class CheckGuestTokenResponseDataApiDomain extends ApiRecord<CheckGuestTokenResponseDataApiDomain> {}

export class CheckGuestTokenResponseApiDomain extends ServiceResponseBodyApiDomain<CheckGuestTokenResponseApiDomain> {
  @Type(() => CheckGuestTokenResponseDataApiDomain) data!: CheckGuestTokenResponseDataApiDomain;
}

export class CheckGuestEnhancedTokenResponseDataApiDomain extends ApiRecord<CheckGuestEnhancedTokenResponseDataApiDomain> {}

export class CheckGuestEnhancedTokenResponseApiDomain extends ServiceResponseBodyApiDomain<CheckGuestEnhancedTokenResponseApiDomain> {
  @Type(() => CheckGuestEnhancedTokenResponseDataApiDomain) data!: CheckGuestEnhancedTokenResponseDataApiDomain;
}

export const CheckGuestToken = {
  method: 'GET',
  route: '/auth-forwarder/api/auth-guest/check-token/v1',
  Domain: { CheckGuestTokenResponseDataApiDomain, CheckGuestTokenResponseApiDomain },
} as const;

export const CheckGuestEnhancedToken = {
  method: 'GET',
  route: '/auth-forwarder/api/auth-guest-enhanced/check-token/v1',
  Domain: { CheckGuestEnhancedTokenResponseDataApiDomain, CheckGuestEnhancedTokenResponseApiDomain },
} as const;
