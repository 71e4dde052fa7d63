import {
  ApiRecord,
  extending,
  IsArray,
  IsISO8601,
  MustBeBoolean,
  MustBeNumber,
  MustBeString,
  Type,
  ValidateNested,
} from '../../core';

/** One facility among the results of a search. */
export class Facility extends ApiRecord<Facility> {
  @MustBeString() facilityID!: string;
  @MustBeString() name!: string;
  @MustBeString() facilityType!: string;
  @MustBeString() purposeID!: string;
  /** Of the town council that manages the facility. */
  @MustBeString() organisationCode!: string;
  /** In decimal degrees, like the longitude. */
  @MustBeString() latitude!: string;
  @MustBeString() longitude!: string;
  /** The address of a picture. */
  @MustBeString() featureImage!: string;
  @MustBeString() addressBlock!: string;
  @MustBeString() addressStreet!: string;
  @MustBeString() postalCode!: string;
}

export class FacilityDetailsBase extends ApiRecord<FacilityDetailsBase> {
  @MustBeString() facilityID!: string;
  @MustBeString() name!: string;
  @MustBeString() purposeID!: string;
  @MustBeString() organisationCode!: string;
  @MustBeString() featureImage!: string;
  /** For which the facility can be booked. */
  @IsArray() @MustBeString({ each: true }) purposes!: string[];
  @MustBeString() addressBlock!: string;
  @MustBeString() addressStreet!: string;
  @MustBeString() postalCode!: string;
  /** HTML, like the cancellation policy. */
  @MustBeString() termsOfUsage!: string;
  @MustBeString() cancellationPolicy!: string;
  /** A link, like the fire-safety advisory. */
  @MustBeString() letterOfUndertaking!: string;
  @MustBeString() fireSafetyAdvisory!: string;
  @MustBeBoolean() cookingAllowed!: boolean;
}

/** Something to be had with a time slot, for a charge. */
export class Utility extends ApiRecord<Utility> {
  @MustBeString() utilityID!: string;
  @MustBeNumber() unit!: number;
  @MustBeString() utilityChargeID!: string;
  @MustBeString() utilityName!: string;
  @MustBeNumber() utilityCharge!: number;
}

export class TimeSlots extends ApiRecord<TimeSlots> {
  @IsISO8601() startDateTime!: string;
  @IsISO8601() endDateTime!: string;
  @MustBeString() chargeID!: string;
}

export class FacilityAvailabilityBase extends extending(TimeSlots)<FacilityAvailabilityBase> {
  @IsArray() @ValidateNested() @Type(() => Utility) utilities!: Utility[];
}

export class FacilityAvailabilityFull extends extending(FacilityAvailabilityBase)<FacilityAvailabilityFull> {
  @MustBeNumber() charge!: number;
}

export class FacilityDetailsFull extends extending(FacilityDetailsBase)<FacilityDetailsFull> {
  /** Its entries stay as they came. */
  @IsArray() availability!: FacilityAvailabilityFull[];
}
