// All operations of the content service that the app can call, and the records that callers use by name.

export * from './bundled-articles-and-schemes';
export { GetDetails } from './content-details';
export {
  ArticleApiDomain,
  ContentFiltersApiDomain,
  DateAggregationApiDomain,
  EServiceApiDomain,
  EServiceGroupApiDomain,
  EServiceSearchApiDomain,
  EServiceStatus,
  EServiceSubGroupApiDomain,
  EventApiDomain,
  EventPriceApiDomain,
  EventSessionApiDomain,
  EventTimeApiDomain,
  EventVenueApiDomain,
  EventVenueLabelApiDomain,
  GuideApiDomain,
  TimeAggregationApiDomain,
} from './content-records';
export {
  ArticleSummaryApiDomain,
  type ContentSummaryApiDomain,
  EventSummaryApiDomain,
  GetFilteredSummaries,
  GetPreferredSummaries,
  GetSummaries,
  GuidesSummaryApiDomain,
} from './content-summaries';
export {
  EServiceGroupData,
  EServiceSubGroupData,
  GetEServiceGroupDetail,
  GetEServiceGroupSummaries,
  transformToEServiceGroupData,
} from './eservice-groups';
export {
  GetEServiceByTopicsAndAudiences,
  GetEServicesByContentIds,
  GetEServicesByIds,
  GetRecommendedEServices,
  GetRecommendedEServicesWithUserProfile,
} from './eservice-lookups';
export * from './eservice-search';
export { GetPreferredGuides } from './guides';
export { GetEServiceRecentAccess, SaveEServiceRecentAccess } from './recent-accesses';
export {
  ClearEServiceRecentSearch,
  GetEServiceRecentSearch,
  QueryEServiceRecentSearchApiDomain,
  QueryEServiceRecentSearchRequestApiDomain,
  QueryEServiceRecentSearchResponseDataApiDomain,
  SaveEServiceRecentSearch,
  SaveEServiceRecentSearchRequestApiDomain,
  transformQueryEServiceRecentSearchResponseDataApiDomainToDto,
  transformQueryEServiceRecentSearchResponseDataApiDtoToDomain,
  transformQueryEServiceRecentSearchResponseEntityDataToDomain,
} from './recent-searches';
export {
  GetRecommendedGuides,
  GetRecommendedSummaries,
  GetRecommendedSummariesWithoutAggregation,
  GetRecommendedSummariesWithWeightedScore,
  RecommendedSummariesApiDomain,
} from './recommended-content';
export {
  GetFeaturedServicesForBundleResponseBodyApiDomain,
  GetServiceBundleResponseBodyApiDomain,
  GetServiceBundlesByIds,
  GetServicesForBundleResponseBodyApiDomain,
  GetServicesForBundleWithOptionsResponseBodyApiDomain,
  getFeaturedServicesForBundleServiceApi,
  getRecServiceBundlesServiceApi,
  getServiceBundlesServiceApi,
  getServicesForBundleServiceApi,
  getServicesForBundleWithOptionsServiceApi,
  QueryServiceBundleRequestBodyApiDomain,
  QueryServiceBundleResponseApiDomain,
} from './service-bundles';
