import { ServiceResponseBodyApiDomain } from '../core';

export class RemoveTokenResponseApiDomain extends ServiceResponseBodyApiDomain<RemoveTokenResponseApiDomain> {}

export const RemoveToken = {
  method: 'POST',
  route: '/auth-forwarder/api/v1/remove-token',
  Domain: { RemoveTokenResponseApiDomain },
} as const;
