import {
  ApiRecord,
  IsBoolean,
  IsEmail,
  IsNumber,
  IsOptional,
  IsString,
  IsUrl,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
} from '../core';

export class InitiateGuestLoginRequestBodyApiDomain extends ServiceRequestBodyApiDomain<InitiateGuestLoginRequestBodyApiDomain> {
  @IsEmail() email!: string;
  @IsUrl() redirect_uri!: string;
}

export class InitiateGuestLoginResponseDataApiDomain extends ApiRecord<InitiateGuestLoginResponseDataApiDomain> {}

export class InitiateGuestLoginRedirectResponseDataApiDomain extends ApiRecord<InitiateGuestLoginRedirectResponseDataApiDomain> {}

export class InitiateGuestLoginResponseBodyApiDomain extends ServiceResponseBodyApiDomain<InitiateGuestLoginResponseBodyApiDomain> {
  @Type(() => InitiateGuestLoginResponseDataApiDomain) data!: InitiateGuestLoginResponseDataApiDomain;
}

export class InitiateGuestLoginRedirectResponseBodyApiDomain extends ServiceResponseBodyApiDomain<InitiateGuestLoginRedirectResponseBodyApiDomain> {
  @Type(() => InitiateGuestLoginRedirectResponseDataApiDomain) data!: InitiateGuestLoginRedirectResponseDataApiDomain;
}

/** Sends a one-time password to the guest. */
export const InitiateGuestLogin = {
  method: 'POST',
  route: '/auth-forwarder/api/auth-guest/login/initiate/v1',
  Domain: {
    InitiateGuestLoginRequestBodyApiDomain,
    InitiateGuestLoginResponseDataApiDomain,
    InitiateGuestLoginRedirectResponseDataApiDomain,
    InitiateGuestLoginResponseBodyApiDomain,
    InitiateGuestLoginRedirectResponseBodyApiDomain,
  },
} as const;

export class CompleteGuestLoginRequestBodyApiDomain extends ApiRecord<CompleteGuestLoginRequestBodyApiDomain> {
  @IsEmail() email!: string;
  @IsString() transactionId!: string;
  @IsString({ maxLength: 6 }) otp!: string;
}

export class CompleteGuestLoginResponseDataApiDomain extends ApiRecord<CompleteGuestLoginResponseDataApiDomain> {
  @IsBoolean() authenticated!: boolean;
  @IsOptional() @IsNumber({ max: 6 }) attempts?: number;
  @IsOptional() @IsUrl() redirect_uri?: string;
}

export class CompleteGuestLoginResponseBodyApiDomain extends ServiceResponseBodyApiDomain<CompleteGuestLoginResponseBodyApiDomain> {
  @Type(() => CompleteGuestLoginResponseDataApiDomain) data!: CompleteGuestLoginResponseDataApiDomain;
}

export const CompleteGuestLogin = {
  method: 'POST',
  route: '/auth-forwarder/api/auth-guest/login/complete/v1',
  Domain: {
    CompleteGuestLoginRequestBodyApiDomain,
    CompleteGuestLoginResponseDataApiDomain,
    CompleteGuestLoginResponseBodyApiDomain,
  },
} as const;
