export { RecordiaAgencyCode } from './agency-code';
export { RecordiaCountryPlaceCode } from './country-place-code';
export { RecordiaDialectCode } from './dialect-code';
export { RecordiaNationalityCitizenshipCode } from './nationality-citizenship-code';
export { RecordiaPassTypeCode } from './pass-type-code';
export { RecordiaRaceCode } from './race-code';
export { RecordiaSchoolCode } from './school-code';
export { RecordiaJorvaneGenerationMessageCode, RecordiaZelmoraGenerationMessageCode } from './senior-package-messages';
export {
  ProfileStatusEnum,
  RecordiaChildVaccReqCode,
  RecordiaComStatusCode,
  RecordiaDrivingLicenceValidityCode,
  RecordiaEduLevelCode,
  RecordiaHousingTypeCode,
  RecordiaInsurerCode,
  RecordiaLifeStatusCode,
  RecordiaMaritalStatusCode,
  RecordiaRelationshipTypeCode,
  RecordiaResidentialCode,
  RecordiaSexCode,
  RecordiaVehicleStatus,
  RecordiaWKZTypeCode,
} from './small-code-tables';
