// All enumerations of the app, by name. Importing this module loads them all, even the largest. Code that runs at
// start-up should import the module of a single table instead.

export * as Banks from '@contracts/banks';
export { AddressType, AddressTypes } from './address-type';
export { CommunicationMode, CommunicationModes } from './communication-mode';
export { Countries, Country } from './country';
export { CrqBenefitType, CrqBenefitTypes } from './crq-benefit-type';
export { Dialect, Dialects } from './dialect';
export { EducationLevel, EducationLevels } from './education-level';
export { HousingType, HousingTypes } from './housing-type';
export { IdType, IdTypes } from './id-type';
export { InformantRelationship, InformantRelationships } from './informant-relationship';
export { MaritalStatus, MaritalStatuses } from './marital-status';
export { MotherDeclarationType, MotherDeclarationTypes } from './mother-declaration-type';
export { Nationalities, Nationality } from './nationality';
export { Occupation, Occupations } from './occupation';
export { OccupationCategories, OccupationCategory } from './occupation-category';
export { Race, Races } from './race';
export { RecordiaProfileStatusValue, RecordiaProfileStatusValues } from './recordia-profile-status-value';
export { RelationshipType, RelationshipTypes } from './relationship-type';
export { ResidentialStatus, ResidentialStatuses } from './residential-status';
export { School, Schools } from './school';
export { Sex, Sexes } from './sex';
export { WkzType, WkzTypes } from './wkz-type';
export { YesNoIndicator, YesNoIndicators } from './yes-no-indicator';
