import { ApiRecord, DateClassTransformer, ListOf, Transform, Type } from '../core';
import type {
  PreschoolChildCitizenship,
  PreschoolFood,
  PreschoolLevel,
  PreschoolSecondLanguage,
  PreschoolServiceModel,
  PreschoolServiceType,
  PreschoolVacancyAvailability,
} from './preschool-enumerations';

export class PreschoolLocation extends ApiRecord<PreschoolLocation> {
  /** The parts of the address, joined by commas. */
  centreAddress!: string;
  postalCode!: string;
  latitude!: number;
  longitude!: number;
}

export class PreschoolPricing extends ApiRecord<PreschoolPricing> {
  /** In dollars. */
  price!: number;
  /** The price applies to children with this citizenship. */
  type!: PreschoolChildCitizenship;
}

export class PreschoolService extends ApiRecord<PreschoolService> {
  level!: PreschoolLevel;
  type!: PreschoolServiceType;
  @Transform(DateClassTransformer) lastUpdated?: Date;
  @ListOf() prices!: PreschoolPricing[];
}

export class PreschoolVacancy extends ApiRecord<PreschoolVacancy> {
  level!: PreschoolLevel;
  availability!: PreschoolVacancyAvailability;
}

/** A centre in the search results. */
export class PreschoolApiDomain extends ApiRecord<PreschoolApiDomain> {
  centreCode!: string;
  centreName!: string;
  serviceModel!: PreschoolServiceModel;
  @Type(() => PreschoolLocation) location!: PreschoolLocation;
  @ListOf(() => PreschoolService) services!: PreschoolService[];
  @ListOf(() => PreschoolVacancy) vacancies!: PreschoolVacancy[];
  @ListOf() secondLanguages!: PreschoolSecondLanguage[];
  foodOffered!: PreschoolFood;
  transportation!: boolean;
  /** In metres, from the location of the search. */
  distanceFromQuery?: number;
  /** The centre is an approved institution of the child-savings scheme. */
  isCrai!: boolean;
}
