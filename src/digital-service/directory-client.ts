/*
 * Requests the e-service directory from the content API: the groups, one group with its services,
 * search results, and the service for birth registration. Each function hands callOperation an
 * operation, the client shared by this module, and a transformer that turns the API's DTO into
 * domain data. The first three leave a failed request to their caller, whereas getServiceBirthReg
 * catches it and returns null.
 */
import type { EServiceApiDomain } from '@contracts/content/content-records';
import {
  type EServiceGroupData,
  GetEServiceGroupDetail,
  GetEServiceGroupSummaries,
} from '@contracts/content/eservice-groups';
import { type EServiceSearchRequestApiDomain, GetEServiceSearch } from '@contracts/content/eservice-search';
import type { QELLanguage } from '@contracts/core';
import { Logger } from '@/base/logger';
import { _apiClientWithTimeout } from '@/shared/requests/api-client';
import { callOperation } from '@/shared/requests/call-operation';

const client = _apiClientWithTimeout();

/**
 * method and route stand after the spread, so they win over any that the contract's operation
 * carries, while its Transformers stay available.
 */
const Catalog = { ...GetEServiceGroupSummaries, method: 'GET', route: 'content/api/v2/queryEServiceGroups' } as const;
const GroupDetail = {
  ...GetEServiceGroupDetail,
  method: 'GET',
  route: 'content/api/v2/queryEServiceGroupDetail',
} as const;
/**
 * Uses the same transformer as GroupDetail, so both answers must have the same shape. No group id
 * is sent, as the route alone selects the group.
 */
const BirthRegistration = {
  ...GetEServiceGroupDetail,
  method: 'GET',
  route: 'content/api/v2/queryEServiceBirthReg',
} as const;

/** Loads all groups of services, without their services. */
export const getServiceCatalog = (languageCode?: QELLanguage) =>
  callOperation(Catalog, {
    client,
    query: { languageCode },
    convertData: Catalog.Transformers.transformGetEServiceGroupResponseDataApiDtoToDomain,
  });

/** Loads one group with its services. */
export const getServiceListByCategoryId = (groupId: string, languageCode?: QELLanguage) =>
  callOperation(GroupDetail, {
    client,
    segments: [groupId],
    query: { languageCode },
    convertData: GroupDetail.Transformers.transformGetEServiceGroupDetailResponseApiDtoToDomain,
  });

/**
 * The result is wrapped in an object, so callers read it from data, unlike the results of the two
 * functions above.
 */
export const getServiceSearchResults = async (request: Partial<EServiceSearchRequestApiDomain>) => ({
  data: await callOperation(GetEServiceSearch, {
    client,
    body: request,
    convert: GetEServiceSearch.Transformers.transformEServiceSearchResponseApiDtoToDomain,
  }),
});

export type EServiceWithGroupDetails = EServiceApiDomain & {
  groupId: EServiceGroupData['id'];
  groupName: EServiceGroupData['name'];
};

/** Loads the service for birth registration, with its maintenance banner. Returns null if that fails. */
export async function getServiceBirthReg(requestIdentifier: string): Promise<EServiceWithGroupDetails | null> {
  Logger.info('Fetching Birth Reg Maintenance Status');
  try {
    const { eserviceGroup } = await callOperation(BirthRegistration, {
      client,
      requestIdentifier,
      convertData: BirthRegistration.Transformers.transformGetEServiceGroupDetailResponseApiDtoToDomain,
    });
    // Only the first service of the first subgroup counts. Missing or empty subGroups give
    // undefined here instead of a TypeError.
    const service = eserviceGroup.subGroups?.[0]?.services[0];
    // Thrown inside the try, so a group without a service is logged and ends as null, just like a
    // failed request.
    if (!service) throw new Error('The group has no services');
    return { ...service, groupId: eserviceGroup.id, groupName: eserviceGroup.name };
  } catch (error) {
    Logger.info('getServiceBirthReg endpoint failed', error);
    return null;
  }
}
