import { extending, ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../core';
import { PersonDataApiDomain } from './person-data-api-domain';
import { ResumeConsentRequest, ResumeConsentResponse } from './resume-consent';

export class ResumeConsentFullRequest extends extending(ResumeConsentRequest)<ResumeConsentFullRequest> {
  /** The parameter `state` from the identity service's callback. */
  state!: string;
}

export class ResumeConsentFullResponse extends extending(ResumeConsentResponse)<ResumeConsentFullResponse> {
  @Type(() => PersonDataApiDomain) personData?: PersonDataApiDomain;
}

export class ResumeConsentFullResponseApiDomain extends ServiceResponseBodyApiDomain<ResumeConsentFullResponseApiDomain> {
  @Type(() => ResumeConsentFullResponse) data!: ResumeConsentFullResponse;
}

export const ResumeConsentFull = {
  method: 'POST',
  route: 'login/api/v1/resume-consent-full',
  Domain: { ResumeConsentFullResponse, ResumeConsentFullResponseApiDomain },
  Transformers: {
    transformResumeConsentFullRequestDataApiDomainToDto: toDto(ResumeConsentFullRequest),
    transformResumeConsentFullRequestApiDtoToDomain: toDomain(ResumeConsentFullRequest),
    transformResumeConsentFullResponseDataApiDomainToDto: toDto(ResumeConsentFullResponse),
    transformResumeConsentFullResponseApiDtoToDomain: toDomain(ResumeConsentFullResponseApiDomain),
  },
} as const;
