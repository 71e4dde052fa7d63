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

/** A facility in the search results. */
export class Facility extends ApiRecord<Facility> {
  @MustBeString() facilityID!: string;
  @MustBeString() name!: string;
  @MustBeString() facilityType!: string;
  @MustBeString() purposeID!: string;
  /** Code of the town council that manages the facility. */
  @MustBeString() organisationCode!: string;
  /** `latitude` and `longitude` are in decimal degrees. */
  @MustBeString() latitude!: string;
  @MustBeString() longitude!: string;
  /** URL of a picture. */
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
  @IsArray() @MustBeString({ each: true }) purposes!: string[];
  @MustBeString() addressBlock!: string;
  @MustBeString() addressStreet!: string;
  @MustBeString() postalCode!: string;
  /** `termsOfUsage` and `cancellationPolicy` contain HTML. */
  @MustBeString() termsOfUsage!: string;
  @MustBeString() cancellationPolicy!: string;
  /** `letterOfUndertaking` and `fireSafetyAdvisory` are links. */
  @MustBeString() letterOfUndertaking!: string;
  @MustBeString() fireSafetyAdvisory!: string;
  @MustBeBoolean() cookingAllowed!: boolean;
}

/** An extra that can be booked with a time slot, for a charge. */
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
  /** Plain objects, not class instances. */
  @IsArray() availability!: FacilityAvailabilityFull[];
}
