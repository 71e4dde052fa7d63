import { GenerateTokenResponseDataApiDomain } from '../auth/generate-token-response-data';
import { ApiRecord, extending, ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../core';

export class ResumeConsentRequest extends ApiRecord<ResumeConsentRequest> {
  /** The parameter `code` from the identity service's callback. */
  authCode!: string;
  deviceId!: string;
}

export class ResumeConsentResponse extends extending(GenerateTokenResponseDataApiDomain)<ResumeConsentResponse> {
  encryptedQELToken!: string;
  /** The user's id in the product's backend. */
  uuid!: string;
  /** True if the user also has a session on another device. */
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
