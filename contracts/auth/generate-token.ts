import { ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../core';
import { GenerateTokenResponseDataApiDomain } from './generate-token-response-data';
import { QELUserTokenData } from './user-token-data';

export class GenerateTokenResponseApiDomain extends ServiceResponseBodyApiDomain<GenerateTokenResponseApiDomain> {
  @Type(() => GenerateTokenResponseDataApiDomain) data!: GenerateTokenResponseDataApiDomain;
}

/** The request body is a `QELUserTokenData`. */
export const GenerateToken = {
  method: 'POST',
  route: '/auth-forwarder/api/v1/generate-token',
  Domain: { GenerateTokenResponseDataApiDomain, GenerateTokenResponseApiDomain },
  Transformers: {
    transformGenerateTokenRequestApiDomainToDto: toDto(QELUserTokenData),
    transformGenerateTokenRequestApiDtoToDomain: toDomain(QELUserTokenData),
    transformGenerateTokenResponseDataApiDomainToDto: toDto(GenerateTokenResponseDataApiDomain),
    transformGenerateTokenResponseApiDtoToDomain: toDomain(GenerateTokenResponseApiDomain),
  },
} as const;
