import { IsEmail, MustBeString, ServiceRequestBodyApiDomain } from '../../core';

/** The public officer to log in as, with a role. */
export class MockZibLoginRequestBodyDataApiDomain extends ServiceRequestBodyApiDomain<MockZibLoginRequestBodyDataApiDomain> {
  @MustBeString() name!: string;
  @IsEmail() email!: string;
  @MustBeString() app!: string;
  @MustBeString() role!: string;
  @MustBeString() scope!: string;
}

/** This login needs no credentials, so only test deployments of the backend may offer it. */
export const MockZibLogin = {
  method: 'POST',
  route: 'auth-forwarder/api/auth-zib-user-mock/mock-login/resume',
  Domain: { MockZibLoginRequestBodyDataApiDomain },
} as const;
