// An operation's records and converters are members of its descriptor.
export * from './case-enumerations';
export * from './case-records';
export {
  CarPark,
  Carteval,
  Cases,
  ConvertLatLngToXY,
  FetchCasesFromZvqz,
  GetMissingPersonImage,
  Happenings,
  MissingPerson,
  Recordia,
  ReverseGeocode,
  ReverseGeocodeXY,
} from './case-routes';
export { ExtractCaseInfo, PredictCategory } from './case-suggestions';
export {
  GetMissingPeople,
  HasOpenMissingPerson,
  QuilloraCloseMissingPerson,
  QuilloraCreateMissingPerson,
} from './missing-people';
export { CarParkDetail, GetCarParkDetails, GetPurviewLocation } from './parking';
export { ProviderCode, ProviderCodeInfo, ProviderValue } from './providers';
export { mapQuilloraResponseToDomain, toQuilloraDto } from './quillora-forms';
export { GetCase, GetCases } from './read-cases';
export * from './renovation-details';
export { GetRenovationDetails } from './renovation-notices';
export { SubmitCase, SubmitSurvey, UploadAttachments } from './submit-case';
