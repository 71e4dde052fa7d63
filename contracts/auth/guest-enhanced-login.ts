import {
  ApiRecord,
  type EnumValue,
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

export const AuthGuestEnhancedType = { EMAIL: 'email' } as const;
export type AuthGuestEnhancedType = EnumValue<typeof AuthGuestEnhancedType>;

export class InitiateGuestEnhancedLoginRequestBodyApiDomain extends ServiceRequestBodyApiDomain<InitiateGuestEnhancedLoginRequestBodyApiDomain> {
  @IsString() type!: AuthGuestEnhancedType;
  @IsEmail() email!: string;
  @IsUrl() redirect_uri!: string;
}

export class InitiateGuestEnhancedLoginResponseDataApiDomain extends ApiRecord<InitiateGuestEnhancedLoginResponseDataApiDomain> {}

export class InitiateGuestEnhancedLoginRedirectResponseDataApiDomain extends ApiRecord<InitiateGuestEnhancedLoginRedirectResponseDataApiDomain> {}

export class InitiateGuestEnhancedLoginResponseBodyApiDomain extends ServiceResponseBodyApiDomain<InitiateGuestEnhancedLoginResponseBodyApiDomain> {
  @Type(() => InitiateGuestEnhancedLoginResponseDataApiDomain) data!: InitiateGuestEnhancedLoginResponseDataApiDomain;
}

export class InitiateGuestEnhancedLoginRedirectResponseBodyApiDomain extends ServiceResponseBodyApiDomain<InitiateGuestEnhancedLoginRedirectResponseBodyApiDomain> {
  @Type(() => InitiateGuestEnhancedLoginRedirectResponseDataApiDomain)
  data!: InitiateGuestEnhancedLoginRedirectResponseDataApiDomain;
}

/** Sends a one-time password to the guest. */
export const InitiateGuestEnhancedLogin = {
  method: 'POST',
  route: '/auth-forwarder/api/auth-guest-enhanced/login/initiate/v1',
  Domain: {
    AuthGuestEnhancedType,
    InitiateGuestEnhancedLoginRequestBodyApiDomain,
    InitiateGuestEnhancedLoginResponseDataApiDomain,
    InitiateGuestEnhancedLoginRedirectResponseDataApiDomain,
    InitiateGuestEnhancedLoginResponseBodyApiDomain,
    InitiateGuestEnhancedLoginRedirectResponseBodyApiDomain,
  },
} as const;

export class CompleteGuestEnhancedLoginRequestBodyApiDomain extends ApiRecord<CompleteGuestEnhancedLoginRequestBodyApiDomain> {
  @IsString() type!: AuthGuestEnhancedType;
  @IsEmail() email!: string;
  @IsString() transactionId!: string;
  @IsString({ maxLength: 6 }) otp!: string;
}

export class CompleteGuestEnhancedLoginResponseDataApiDomain extends ApiRecord<CompleteGuestEnhancedLoginResponseDataApiDomain> {
  @IsBoolean() authenticated!: boolean;
  @IsOptional() @IsNumber({ max: 6 }) attempts?: number;
  @IsOptional() @IsUrl() redirect_uri?: string;
}

export class CompleteGuestEnhancedLoginResponseBodyApiDomain extends ServiceResponseBodyApiDomain<CompleteGuestEnhancedLoginResponseBodyApiDomain> {
  @Type(() => CompleteGuestEnhancedLoginResponseDataApiDomain) data!: CompleteGuestEnhancedLoginResponseDataApiDomain;
}

export const CompleteGuestEnhancedLogin = {
  method: 'POST',
  route: '/auth-forwarder/api/auth-guest-enhanced/login/complete/v1',
  Domain: {
    CompleteGuestEnhancedLoginRequestBodyApiDomain,
    CompleteGuestEnhancedLoginResponseDataApiDomain,
    CompleteGuestEnhancedLoginResponseBodyApiDomain,
  },
} as const;
