/*
 * Describes the calls of the coupon service, each as a constant with its method, base path, route
 * and record classes. The decorators only register rules and types on the fields; nothing is
 * checked until a record is passed to `validateRecord`. Responses wrap their content in `data`,
 * and `ValidateNested` makes the check continue with the rules of the class inside.
 */
import {
  ApiRecord,
  extending,
  IsArray,
  IsBoolean,
  IsDefined,
  IsEnum,
  IsNotEmpty,
  IsNumber,
  IsOptional,
  IsString,
  ListOf,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  ValidateNested,
} from '../core';
import { CategoryList, SortBy, SortOrder } from './coupon-enumerations';

const basePath = '/coupon/api/v1';

/** Declares no fields: a coupon contains whatever the service sends. */
export class CouponApiDomain extends ApiRecord<CouponApiDomain> {}

export class GetCouponsRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<GetCouponsRequestQueriesApiDomain> {
  /**
   * `isOptional` skips the rule for a missing or null value. The string "1" fails, because
   * `allowString` isn't set, and 0 passes, because there is no `min`.
   */
  @IsNumber({ isOptional: true }) pageNumber?: number;
  @IsNumber({ isOptional: true }) size?: number;
  /**
   * `IsOptional` ends the checks of the field before `IsEnum` runs if the value is missing or
   * null.
   */
  @IsOptional() @IsEnum(CategoryList) category?: CategoryList;
  @IsOptional() @IsEnum(SortBy) sortBy?: SortBy;
  @IsOptional() @IsEnum(SortOrder) sortOrder?: SortOrder;
}

export class GetCouponsResponseDataApiDomain extends ApiRecord<GetCouponsResponseDataApiDomain> {
  /**
   * `IsArray` reports a missing list, which `ValidateNested` would let pass. For `['a']` it's the
   * other way round: the failure comes from `ValidateNested`, with the path `data.coupons.0`.
   */
  @IsArray() @ValidateNested() @ListOf(() => CouponApiDomain) coupons!: CouponApiDomain[];
  @IsNumber() totalPages!: number;
}

export class GetCouponsResponseApiDomain extends ServiceResponseBodyApiDomain<GetCouponsResponseApiDomain> {
  /**
   * `IsDefined` is needed because `ValidateNested` accepts missing data.
   */
  @IsDefined() @ValidateNested() @Type(() => GetCouponsResponseDataApiDomain) data!: GetCouponsResponseDataApiDomain;
}

export const GetCoupons = {
  method: 'GET',
  basePath,
  route: '/coupons',
  Domain: { GetCouponsRequestQueriesApiDomain, GetCouponsResponseApiDomain },
} as const;

/**
 * Shares its record classes with `GetCoupons`, so a changed rule affects both calls.
 */
export const GetCouponsPaginated = {
  method: 'GET',
  basePath,
  route: '/coupons-paginated',
  Domain: { GetCouponsRequestQueriesApiDomain, GetCouponsResponseApiDomain },
} as const;

export class GetCouponDetailRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<GetCouponDetailRequestQueriesApiDomain> {
  @IsNumber() id!: number;
}

export class GetCouponDetailResponseDataApiDomain extends extending(
  CouponApiDomain,
)<GetCouponDetailResponseDataApiDomain> {
  /**
   * Without `isOptional` or a `minLength` of 0, `IsString` rejects an empty text.
   */
  @IsString() description!: string;
  @IsString() termsAndConditions!: string;
  @IsBoolean() redemptionByCode!: boolean;
}

export class GetCouponDetailResponseApiDomain extends ServiceResponseBodyApiDomain<GetCouponDetailResponseApiDomain> {
  @IsDefined()
  @ValidateNested()
  @Type(() => GetCouponDetailResponseDataApiDomain)
  data!: GetCouponDetailResponseDataApiDomain;
}

export const GetCouponDetail = {
  method: 'GET',
  basePath,
  route: '/coupons/detail',
  Domain: { GetCouponDetailRequestQueriesApiDomain, GetCouponDetailResponseApiDomain },
} as const;

export class RedeemCouponRequestApiDomain extends ServiceRequestBodyApiDomain<RedeemCouponRequestApiDomain> {
  /** The coupon's `id` as a string. */
  @IsNotEmpty() couponId!: string;
  @IsNotEmpty() redemptionCode!: string;
}

export class RedeemCouponResponseDataApiDomain extends ApiRecord<RedeemCouponResponseDataApiDomain> {}

export class RedeemCouponResponseApiDomain extends ServiceResponseBodyApiDomain<RedeemCouponResponseApiDomain> {
  @IsDefined() @Type(() => RedeemCouponResponseDataApiDomain) data!: RedeemCouponResponseDataApiDomain;
}

export const RedeemCoupon = {
  method: 'POST',
  basePath,
  route: '/coupons/redeem',
  Domain: { RedeemCouponRequestApiDomain, RedeemCouponResponseApiDomain },
} as const;
