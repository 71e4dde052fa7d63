import {
  ApiRecord,
  IsEnum,
  IsString,
  MustBeNumber,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
} from '../core';
import { ZibConsentType } from './auth-enumerations';

export class JwtSsoRequestBodyApiDomain extends ServiceRequestBodyApiDomain<JwtSsoRequestBodyApiDomain> {
  @IsString() JWToken!: string;
}

export class JwtSsoResponseDataApiDomain extends ApiRecord<JwtSsoResponseDataApiDomain> {
  @IsString() userId!: string;
  @MustBeNumber() qelTokenL2DurationSeconds!: number;
  @IsString() encryptedZibUserToken!: string;
}

export class JwtSsoResponseBodyApiDomain extends ServiceResponseBodyApiDomain<JwtSsoResponseBodyApiDomain> {
  @Type(() => JwtSsoResponseDataApiDomain) data!: JwtSsoResponseDataApiDomain;
}

/** Single sign-on for users who have a JSON web token. */
export const JwtSsoLogin = {
  method: 'POST',
  route: '/auth-forwarder/api/auth-jwt-sso/login/v1',
  Domain: { JwtSsoResponseDataApiDomain, JwtSsoResponseBodyApiDomain, JwtSsoRequestBodyApiDomain },
} as const;

export class CheckZibUserTokenResponseDataApiDomain extends ApiRecord<CheckZibUserTokenResponseDataApiDomain> {}

export class CheckZibUserTokenResponseApiDomain extends ServiceResponseBodyApiDomain<CheckZibUserTokenResponseApiDomain> {
  @Type(() => CheckZibUserTokenResponseDataApiDomain) data!: CheckZibUserTokenResponseDataApiDomain;
}

export const ZibSsoCheckToken = {
  method: 'GET',
  route: '/auth-forwarder/api/auth-zib-user/check-token/v1',
  Domain: { CheckZibUserTokenResponseDataApiDomain, CheckZibUserTokenResponseApiDomain },
} as const;

export class ZibSsoRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<ZibSsoRequestQueryApiDomain> {
  @IsEnum(ZibConsentType) consentType!: ZibConsentType;
  @IsString() redirectUri!: string;
}

/** Single sign-on for public officers, through the government-wide directory. */
export const ZibSsoLogin = {
  method: 'GET',
  route: '/auth-forwarder/api/auth-zib-user/authorize/v1',
  Domain: { ZibSsoRequestQueryApiDomain },
} as const;
