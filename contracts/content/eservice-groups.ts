import { ApiRecord, extending, ListOf, Transform, toDomain, toDto } from '../core';
import { type EServiceApiDomain, EServiceGroupApiDomain, EServiceSubGroupApiDomain, readBy } from './content-records';

/** A section of a group. Its services are plain objects, not class instances. */
export class EServiceSubGroupData extends extending(EServiceSubGroupApiDomain)<EServiceSubGroupData> {
  name!: string;
  services!: EServiceApiDomain[];
}

/** A category of the services directory. */
export class EServiceGroupData extends extending(EServiceGroupApiDomain)<EServiceGroupData> {
  id!: string;
  name!: string;
  description?: string;
  iconImageUrl?: string;
  backgroundImageUrl?: string;
  /** Only present in the response for a single group. Contains plain objects, not class instances. */
  subGroups?: EServiceSubGroupData[];
}

export const transformToEServiceGroupData = readBy(toDomain(EServiceGroupData));

export class GetEServiceGroupSummariesRequestApiDomain extends ApiRecord<GetEServiceGroupSummariesRequestApiDomain> {}

export class GetEServiceGroupResponseDataApiDomain extends ApiRecord<GetEServiceGroupResponseDataApiDomain> {
  @ListOf() eserviceGroups!: EServiceGroupData[];
}

export class GetEServiceGroupDetailResponseDataApiDomain extends ApiRecord<GetEServiceGroupDetailResponseDataApiDomain> {
  @Transform(transformToEServiceGroupData) eserviceGroup!: EServiceGroupData;
}

// These descriptors have no path: the services directory adds its own. Their converters take the response's `data`, not
// the whole response.

export const GetEServiceGroupSummaries = {
  Domain: { GetEServiceGroupSummariesRequestApiDomain, GetEServiceGroupResponseDataApiDomain },
  Transformers: {
    transformGetEServiceGroupSummariesRequestApiDtoToDomain: toDomain(GetEServiceGroupSummariesRequestApiDomain),
    transformGetEServiceGroupSummariesRequestApiDomainToDto: toDto(GetEServiceGroupSummariesRequestApiDomain),
    transformGetEServiceGroupResponseDataApiDomainToDto: toDto(GetEServiceGroupResponseDataApiDomain),
    transformGetEServiceGroupResponseDataApiDtoToDomain: toDomain(GetEServiceGroupResponseDataApiDomain),
  },
} as const;

export const GetEServiceGroupDetail = {
  Domain: { GetEServiceGroupDetailResponseDataApiDomain },
  Transformers: {
    transformGetEServiceGroupDetailResponseApiDtoToDomain: toDomain(GetEServiceGroupDetailResponseDataApiDomain),
    transformGetEServiceGroupDetailResponseApiDomainToDto: toDto(GetEServiceGroupDetailResponseDataApiDomain),
  },
} as const;
