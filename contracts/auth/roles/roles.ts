import { ApiRecord, ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../../core';
import { RoleData, SaveEntityRequest } from './auth-role-entities';

const route = (appId: string) => `auth-forwarder/api/auth-roles/applications/${encodeURIComponent(appId)}/roles`;

export class GetRoleResponseDataApiDomain extends ApiRecord<GetRoleResponseDataApiDomain> {
  @Type(() => RoleData) roles!: RoleData[];
}

export class GetRoleResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetRoleResponseBodyApiDomain> {
  @Type(() => GetRoleResponseDataApiDomain) data!: GetRoleResponseDataApiDomain;
}

export const GetRole = {
  method: 'GET',
  route,
  Domain: { RoleData, GetRoleResponseDataApiDomain, GetRoleResponseBodyApiDomain },
  Transformers: {
    transformGetRoleResponseDataApiDomainToDto: toDto(GetRoleResponseDataApiDomain),
    transformGetRoleResponseDataApiDtotoToDomain: toDomain(GetRoleResponseBodyApiDomain),
  },
} as const;

export class SaveRoleRequestDataApiDomain extends SaveEntityRequest<SaveRoleRequestDataApiDomain> {}

export class SaveRoleResponseBodyApiDomain extends ServiceResponseBodyApiDomain<SaveRoleResponseBodyApiDomain> {
  @Type(() => RoleData) data!: RoleData;
}

export const SaveRole = {
  method: 'POST',
  route,
  Domain: { SaveRoleRequestDataApiDomain, SaveRoleResponseBodyApiDomain },
  Transformers: {
    transformSaveRoleRequestDataApiDomainToDto: toDto(SaveRoleRequestDataApiDomain),
    transformSaveRoleRequestDataApiDtoToDomain: toDomain(SaveRoleRequestDataApiDomain),
    transformSaveRoleResponseDataApiDtotoToDomain: toDomain(SaveRoleResponseBodyApiDomain),
  },
} as const;
