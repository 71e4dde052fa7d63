import { ApiRecord, IsInt, ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../../core';
import { SaveEntityRequest, ScopeData } from './auth-role-entities';

const route = (appId: string) => `auth-forwarder/api/auth-roles/applications/${encodeURIComponent(appId)}/scopes`;

export class GetScopeResponseDataApiDomain extends ApiRecord<GetScopeResponseDataApiDomain> {
  @Type(() => ScopeData) scopes!: ScopeData[];
  @IsInt() size!: number;
  @IsInt() offset!: number;
  @IsInt() totalRows!: number;
}

export class GetScopeResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetScopeResponseBodyApiDomain> {
  @Type(() => GetScopeResponseDataApiDomain) data!: GetScopeResponseDataApiDomain;
}

export const GetScope = {
  method: 'GET',
  route,
  Domain: { ScopeData, GetScopeResponseDataApiDomain, GetScopeResponseBodyApiDomain },
  Transformers: {
    transformGetScopeResponseDataApiDomainToDto: toDto(GetScopeResponseDataApiDomain),
    transformGetScopeResponseDataApiDtotoToDomain: toDomain(GetScopeResponseBodyApiDomain),
  },
} as const;

export class SaveScopeRequestDataApiDomain extends SaveEntityRequest<SaveScopeRequestDataApiDomain> {}

export class SaveScopeResponseBodyApiDomain extends ServiceResponseBodyApiDomain<SaveScopeResponseBodyApiDomain> {
  @Type(() => ScopeData) data!: ScopeData;
}

export const SaveScope = {
  method: 'POST',
  route,
  Domain: { SaveScopeRequestDataApiDomain, SaveScopeResponseBodyApiDomain },
  Transformers: {
    transformSaveScopeRequestDataApiDomainToDto: toDto(SaveScopeRequestDataApiDomain),
    transformSaveScopeRequestDataApiDtoToDomain: toDomain(SaveScopeRequestDataApiDomain),
    transformSaveScopeResponseDataApiDtotoToDomain: toDomain(SaveScopeResponseBodyApiDomain),
  },
} as const;
