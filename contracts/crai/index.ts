// An operation's records and converters are members of its descriptor.
export * from './crai-enumerations';
export * from './crai-records';
export { GetInstitutionNameSuggestions, SearchByInstitutionCode, SearchByLocation } from './crai-search';
