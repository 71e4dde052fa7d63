import { ApiRecord, IsString, ServiceRequestBodyApiDomain, ServiceResponseBodyApiDomain, Type } from '../core';
import { PersonDataApiDomain } from '../login/person-data-api-domain';

export class ULKResumeConsentRequestBodyApiDomain extends ServiceRequestBodyApiDomain<ULKResumeConsentRequestBodyApiDomain> {
  @IsString() state!: string;
  @IsString() authCode!: string;
}

export class ULKResumeConsentResponseDataApiDomain extends ApiRecord<ULKResumeConsentResponseDataApiDomain> {
  @Type(() => PersonDataApiDomain) personData?: PersonDataApiDomain;
}

export class ULKResumeConsentResponseBodyApiDomain extends ServiceResponseBodyApiDomain<ULKResumeConsentResponseBodyApiDomain> {
  @Type(() => ULKResumeConsentResponseDataApiDomain) data!: ULKResumeConsentResponseDataApiDomain;
}

export const ULKResumeConsent = {
  method: 'POST',
  route: '/auth-forwarder/api/auth-user/consent/resume/v2',
  Domain: {
    ULKResumeConsentRequestBodyApiDomain,
    ULKResumeConsentResponseDataApiDomain,
    ULKResumeConsentResponseBodyApiDomain,
  },
} as const;
