// An operation's records and converters are members of its descriptor.
export * from './preschool-details';
export * from './preschool-enumerations';
export * from './preschool-records';
export {
  GetBinCounts,
  GetCentreNameSuggestions,
  GetDetailsByCentreCode,
  SearchByCentreCodes,
  SearchByLocation,
} from './preschool-search';
export { GetCentresEligibility, GetPreviousRegisteredCentres, RegisterInterest } from './registration';
export * from './registration-enumerations';
export * from './search-records';
