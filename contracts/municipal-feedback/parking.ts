/*
 * Describes two parking queries: one finds who is responsible for a place, the other lists car
 * parks around a point. The first request has two shapes in one class, and its sub-category
 * decides which members must be filled. This works only if the caller validates with that
 * sub-category as the group. Both results describe a car park with the same extended record.
 */
import {
  ApiRecord,
  ArrayNotEmpty,
  extending,
  IsEnum,
  IsIn,
  IsLatitude,
  IsLongitude,
  IsNumber,
  IsOptional,
  IsPlainText,
  MustBeNumber,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import {
  CarParkOwner,
  CarParkType,
  EIllegalParkingCaseOwner,
  ESubmitTo,
  ParkingSystem,
  SubCategory,
} from './case-enumerations';
import { CarParkDetailsDomain } from './case-records';
import { CarPark, Cases, routesOf } from './case-routes';

/**
 * Adds a classification to the basic car-park record. Each added member may be missing, but a
 * value that is present must belong to its enumeration.
 */
export class CarParkDetail extends extending(CarParkDetailsDomain)<CarParkDetail> {
  @IsOptional() @IsEnum(CarParkOwner) carParkOwner?: CarParkOwner;
  @IsOptional() @IsEnum(CarParkType) carParkType?: CarParkType;
  @IsOptional() @IsEnum(ParkingSystem) parkingSystem?: ParkingSystem;
}

const { ROADSIDE_PARKING, WKZ_OR_ZQV_CAR_PARK } = SubCategory;
/**
 * The group name is the sub-category's own text, such as Road, so a caller can pass the received
 * subCategory on unchanged.
 */
const onRoads = { groups: [ROADSIDE_PARKING] };
const inCarParks = { groups: [WKZ_OR_ZQV_CAR_PARK] };

/** A place on a road is identified by coordinates, a car park by name. `subCategory` is also the validation group. */
export class GetPurviewLocationRequestApiDomain extends ServiceRequestQueriesApiDomain<GetPurviewLocationRequestApiDomain> {
  /**
   * Belongs to no group, so it is checked for roads and car parks alike.
   */
  @IsIn([ROADSIDE_PARKING, WKZ_OR_ZQV_CAR_PARK]) subCategory!: typeof ROADSIDE_PARKING | typeof WKZ_OR_ZQV_CAR_PARK;
  /**
   * Optional in the type because a car-park query leaves it out, yet required in the road group: a
   * Road query with just carParkName and carParkNumber fails for lat and lng.
   */
  @MustBeNumber({}, onRoads) lat?: number;
  @MustBeNumber({}, onRoads) lng?: number;
  @IsPlainText({}, inCarParks) carParkName?: string;
  @IsPlainText({}, inCarParks) carParkNumber?: string;
}

export class GetPurviewLocationData extends ApiRecord<GetPurviewLocationData> {
  @IsEnum(EIllegalParkingCaseOwner) caseOwner!: EIllegalParkingCaseOwner;
  @IsEnum(ESubmitTo) submitTo!: ESubmitTo;
  @ValidateNested() @Type(() => CarParkDetail) carParkDetails?: CarParkDetail;
}

export class GetPurviewLocationResponseApiDomain extends ServiceResponseBodyApiDomain<GetPurviewLocationResponseApiDomain> {
  @Type(() => GetPurviewLocationData) data!: GetPurviewLocationData;
}

/** Finds the agency that is responsible for an illegal-parking case. */
export const GetPurviewLocation = {
  method: 'GET',
  ...routesOf(`${Cases.baseRoute}/illegal-parking/purview-location`),
  Domain: { GetPurviewLocationRequestApiDomain, GetPurviewLocationData, GetPurviewLocationResponseApiDomain },
  Transformers: {
    transformGetPurviewLocationRequestApiDomainToDto: toDto(GetPurviewLocationRequestApiDomain),
    transformGetPurviewLocationRequestApiDtoToDomain: toDomain(GetPurviewLocationRequestApiDomain),
    transformGetPurviewLocationResponseApiDomainToDto: toDto(GetPurviewLocationResponseApiDomain),
    transformGetPurviewLocationResponseApiDtoToDomain: toDomain(GetPurviewLocationResponseApiDomain),
  },
} as const;

/** Searches for car parks around a location. */
export class GetCarParkDetailsRequestApiDomain extends ServiceRequestQueriesApiDomain<GetCarParkDetailsRequestApiDomain> {
  @IsLatitude() latitude!: number;
  @IsLongitude() longitude!: number;
  @IsNumber({ isOptional: true }) radius?: number;
  @IsNumber({ isOptional: true }) limit?: number;
  @IsOptional() @IsEnum(CarParkOwner) carParkOwner?: CarParkOwner;
  /**
   * The filter may be left out, but an empty list is refused. The each option checks the
   * enumeration per element, so one request can ask for several types.
   */
  @IsOptional() @ArrayNotEmpty() @IsEnum(CarParkType, { each: true }) carParkType?: CarParkType[];
  @IsOptional() @IsEnum(ParkingSystem) parkingSystem?: ParkingSystem;
}

export class GetCarParkDetailsResponseApiDomain extends ServiceResponseBodyApiDomain<GetCarParkDetailsResponseApiDomain> {
  @Type(() => CarParkDetail) data!: CarParkDetail[];
}

/**
 * The converter under transformGetCarParkDetailsApiDtoToDomain reads the request, although its key
 * doesn't say so.
 */
export const GetCarParkDetails = {
  method: 'GET',
  ...routesOf(CarPark.baseRoute),
  Domain: { GetCarParkDetailsRequestApiDomain, GetCarParkDetailsResponseApiDomain },
  Transformers: {
    transformGetCarParkDetailsRequestApiDomainToDto: toDto(GetCarParkDetailsRequestApiDomain),
    transformGetCarParkDetailsApiDtoToDomain: toDomain(GetCarParkDetailsRequestApiDomain),
    transformGetCarParkDetailsResponseApiDomainToDto: toDto(GetCarParkDetailsResponseApiDomain),
    transformGetCarParkDetailsResponsApiDtoToDomain: toDomain(GetCarParkDetailsResponseApiDomain),
  },
} as const;
