import { GenerateTokenResponseDataApiDomain } from '../auth/generate-token-response-data';
import { ApiRecord, extending, ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../core';

export class ResumeConsentRequest extends ApiRecord<ResumeConsentRequest> {
  /** The `code` that the identity service's callback brought. */
  authCode!: string;
  deviceId!: string;
}

export class ResumeConsentResponse extends extending(GenerateTokenResponseDataApiDomain)<ResumeConsentResponse> {
  encryptedQELToken!: string;
  /** The user's id in the product backend. */
  uuid!: string;
  /** The user holds a session on another device. */
  isConcurrentDeviceSession!: boolean;
  isStaff?: boolean;
}

export class ResumeConsentResponseApiDomain extends ServiceResponseBodyApiDomain<ResumeConsentResponseApiDomain> {
  @Type(() => ResumeConsentResponse) data!: ResumeConsentResponse;
}

export const ResumeConsent = {
  method: 'POST',
  route: 'login/api/v1/resume-consent',
  Domain: { ResumeConsentResponse, ResumeConsentResponseApiDomain },
  Transformers: {
    transformResumeConsentRequestDataApiDomainToDto: toDto(ResumeConsentRequest),
    transformResumeConsentRequestApiDtoToDomain: toDomain(ResumeConsentRequest),
    transformResumeConsentResponseDataApiDomainToDto: toDto(ResumeConsentResponse),
    transformResumeConsentResponseApiDtoToDomain: toDomain(ResumeConsentResponseApiDomain),
  },
} as const;
