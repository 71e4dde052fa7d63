import { IsEmail, MustBeString, ServiceRequestBodyApiDomain } from '../../core';

/** A public officer and the role that they are to hold. */
export class MockZibLoginRequestBodyDataApiDomain extends ServiceRequestBodyApiDomain<MockZibLoginRequestBodyDataApiDomain> {
  @MustBeString() name!: string;
  @IsEmail() email!: string;
  @MustBeString() app!: string;
  @MustBeString() role!: string;
  @MustBeString() scope!: string;
}

/** It asks for no credential: only test deployments of the backend may offer it. */
export const MockZibLogin = {
  method: 'POST',
  route: 'auth-forwarder/api/auth-zib-user-mock/mock-login/resume',
  Domain: { MockZibLoginRequestBodyDataApiDomain },
} as const;
