// Requests, answers and converters of an operation are reached through its descriptor.
export * from './crai-enumerations';
export * from './crai-records';
export { GetInstitutionNameSuggestions, SearchByInstitutionCode, SearchByLocation } from './crai-search';
