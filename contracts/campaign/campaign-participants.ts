import {
  ApiRecord,
  IsEmail,
  IsNotEmpty,
  IsQZPhoneNumber,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
} from '../core';

export class GetEligibilityRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<GetEligibilityRequestQueriesApiDomain> {
  campaignId!: string;
}

export class GetEligibilityResponseDataApiDomain extends ApiRecord<GetEligibilityResponseDataApiDomain> {
  eligible?: boolean;
}

export class GetEligibilityResponseApiDomain extends ServiceResponseBodyApiDomain<GetEligibilityResponseApiDomain> {
  @Type(() => GetEligibilityResponseDataApiDomain) data?: GetEligibilityResponseDataApiDomain;
}

/** Tells whether the signed-in user can take part in a campaign. */
export const GetEligibility = {
  method: 'GET',
  route: '/campaign/api/v1/eligibility',
  Domain: {
    GetEligibilityRequestQueriesApiDomain,
    GetEligibilityResponseDataApiDomain,
    GetEligibilityResponseApiDomain,
  },
  Transformers: {
    transformGetEligibilityRequestQueriesApiDomainToDto: toDto(GetEligibilityRequestQueriesApiDomain),
    transformGetEligibilityRequestQueriesApiDtoToDomain: toDomain(GetEligibilityRequestQueriesApiDomain),
    transformGetEligibilityResponseDataApiDomainToDto: toDto(GetEligibilityResponseApiDomain),
    transformGetEligibilityResponseDataApiDtoToDomain: toDomain(GetEligibilityResponseApiDomain),
  },
} as const;

export class SignUpRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<SignUpRequestQueriesApiDomain> {
  @IsNotEmpty() campaignId!: string;
}

export class SignUpRequestBodyAPIDomain extends ServiceRequestBodyApiDomain<SignUpRequestBodyAPIDomain> {
  @IsNotEmpty() name!: string;
  @IsQZPhoneNumber() contactNumber!: string;
  @IsEmail() email!: string;
}

export const SignUp = {
  method: 'POST',
  route: '/campaign/api/v1/signup',
  Domain: { SignUpRequestQueriesApiDomain, SignUpRequestBodyAPIDomain },
  Transformers: {
    transformSignUpRequestQueriesApiDomainToDto: toDto(SignUpRequestQueriesApiDomain),
    transformSignUpRequestQueriesApiDtoToDomain: toDomain(SignUpRequestQueriesApiDomain),
    transformSignUpRequestBodyApiDomainToDto: toDto(SignUpRequestBodyAPIDomain),
    transformSignUpRequestBodyApiDtoToDomain: toDomain(SignUpRequestBodyAPIDomain),
  },
} as const;
