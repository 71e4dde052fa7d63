import { ApiRecord, ListOf, Type } from '../core';
import type { Coordinate } from './coordinate';
import type {
  PreschoolChildCitizenship,
  PreschoolLevel,
  PreschoolServiceModel,
  PreschoolServiceType,
  PreschoolType,
  PreschoolVacancyAvailability,
} from './preschool-enumerations';

export class PreschoolFeesType extends ApiRecord<PreschoolFeesType> {
  citizenship!: PreschoolChildCitizenship;
  levelOffered!: PreschoolLevel;
  licenceType!: PreschoolType;
  serviceType!: PreschoolServiceType;
  /** In dollars. */
  fees!: number;
}

export class PreschoolOtherCharges extends ApiRecord<PreschoolOtherCharges> {
  type!: string;
  /** In dollars. */
  amount!: number;
  /** "once", in any letter case, marks a one-time charge. */
  frequency?: string;
}

export class PreschoolFeesAndCharges extends ApiRecord<PreschoolFeesAndCharges> {
  @ListOf() mains!: PreschoolFeesType[];
  @ListOf() others!: PreschoolOtherCharges[];
}

/** Times are strings such as "07:00". */
export interface PreschoolOpeningTimes {
  startTime?: string;
  endTime?: string;
}

export class PreschoolOperatingHours extends ApiRecord<PreschoolOperatingHours> {
  level!: PreschoolLevel;
  serviceType!: PreschoolServiceType;
  /** Monday to Friday. */
  weekDay?: PreschoolOpeningTimes | null;
  /** Saturday. */
  weekEnd?: PreschoolOpeningTimes | null;
}

export class PreschoolAvailability extends ApiRecord<PreschoolAvailability> {
  level!: PreschoolLevel;
  status!: PreschoolVacancyAvailability;
}

/** All details of a centre. Dates are strings such as "2026-03-01". */
export class PreschoolDetailsDomain extends ApiRecord<PreschoolDetailsDomain> {
  centreCode!: string;
  centreName!: string;
  /** The parts of the address, joined by commas. */
  centreAddress!: string;
  location?: Coordinate;
  serviceModel!: PreschoolServiceModel;
  /** The phone number "00000000" means that there is none. */
  contact?: { email?: string; phoneNumber?: string; website?: string } | null;
  @ListOf() operatingHours!: PreschoolOperatingHours[];
  @Type(() => PreschoolFeesAndCharges) fees?: PreschoolFeesAndCharges;
  /** Empty if the centre gives no information about vacancies. */
  @ListOf() availability!: PreschoolAvailability[];
  /** The centre offers the kindergarten care programme. */
  isNidova!: boolean;
  /** The centre is a kindergarten of the education ministry. */
  isXJVKindergarten!: boolean;
  /** The centre is an approved institution of the child-savings scheme. */
  isApprovedInstitution!: boolean;
  certification?: { isAnchorOperator?: boolean; isPartnerOperator?: boolean; isQuirellCertified?: boolean } | null;
  /** Each string can contain several values of `PreschoolSecondLanguage`. */
  @ListOf() motherTongue!: string[];
  foodOffered?: string;
  licenceTenure?: { numberOfMonths?: number | null; issueDate?: string | null } | null;
  transportation!: boolean;
  lastUpdated?: string;
}
