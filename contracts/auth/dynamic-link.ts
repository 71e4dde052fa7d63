import {
  ApiRecord,
  IsNotEmpty,
  IsOptional,
  IsUrl,
  NavigationAction,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
} from '../core';

export class GenerateDynamicLinkRequestApiDomain extends ServiceRequestBodyApiDomain<GenerateDynamicLinkRequestApiDomain> {
  @IsNotEmpty() @Type(() => NavigationAction) action!: NavigationAction;
  @IsOptional() @IsUrl() fallbackUrl?: string;
}

export class GenerateDynamicLinkResponseDataApiDomain extends ApiRecord<GenerateDynamicLinkResponseDataApiDomain> {}

export class GenerateDynamicLinkResponseApiDomain extends ServiceResponseBodyApiDomain<GenerateDynamicLinkResponseApiDomain> {
  @Type(() => GenerateDynamicLinkResponseDataApiDomain) data!: GenerateDynamicLinkResponseDataApiDomain;
}

export const DynamicLink = {
  method: 'POST',
  route: '/auth-forwarder/api/dynamic-link/v1/generate',
  Domain: {
    GenerateDynamicLinkRequestApiDomain,
    GenerateDynamicLinkResponseDataApiDomain,
    GenerateDynamicLinkResponseApiDomain,
  },
  Transformers: {
    transformGenerateDynamicLinkRequestApiDomainToDto: toDto(GenerateDynamicLinkRequestApiDomain),
    transformGenerateDynamicLinkRequestApiDomainDtoToDomain: toDomain(GenerateDynamicLinkRequestApiDomain),
    transformGenerateDynamicLinkResponseDataApiDomainToDto: toDto(GenerateDynamicLinkResponseDataApiDomain),
    transformGenerateDynamicLinkResponseApiDtoToDomain: toDomain(GenerateDynamicLinkResponseApiDomain),
  },
} as const;
