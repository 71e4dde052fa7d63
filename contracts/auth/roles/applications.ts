import { ApiRecord, ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../../core';
import { ApplicationData, SaveEntityRequest } from './auth-role-entities';

const route = 'auth-forwarder/api/auth-roles/applications';

export class GetApplicationResponseDataApiDomain extends ApiRecord<GetApplicationResponseDataApiDomain> {
  @Type(() => ApplicationData) applications!: ApplicationData[];
}

export class GetApplicationResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetApplicationResponseBodyApiDomain> {
  @Type(() => GetApplicationResponseDataApiDomain) data!: GetApplicationResponseDataApiDomain;
}

export const GetApplication = {
  method: 'GET',
  route,
  Domain: { ApplicationData, GetApplicationResponseDataApiDomain, GetApplicationResponseBodyApiDomain },
  Transformers: {
    transformGetApplicationResponseDataApiDomainToDto: toDto(GetApplicationResponseDataApiDomain),
    transformGetApplicationResponseDataApiDtotoToDomain: toDomain(GetApplicationResponseBodyApiDomain),
  },
} as const;

export class SaveApplicationRequestDataApiDomain extends SaveEntityRequest<SaveApplicationRequestDataApiDomain> {}

export class SaveApplicationResponseBodyApiDomain extends ServiceResponseBodyApiDomain<SaveApplicationResponseBodyApiDomain> {
  @Type(() => ApplicationData) data!: ApplicationData;
}

export const SaveApplication = {
  method: 'POST',
  route,
  Domain: { SaveApplicationRequestDataApiDomain, SaveApplicationResponseBodyApiDomain },
  Transformers: {
    transformSaveApplicationRequestDataApiDomainToDto: toDto(SaveApplicationRequestDataApiDomain),
    transformSaveApplicationRequestDataApiDtoToDomain: toDomain(SaveApplicationRequestDataApiDomain),
    transformSaveApplicationResponseDataApiDtotoToDomain: toDomain(SaveApplicationResponseBodyApiDomain),
  },
} as const;
