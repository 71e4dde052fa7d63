/*
 * Pairs each constant object with a type of the same name, so one import gives both a list at run
 * time, which `IsEnum` can check against, and a type for the compiler.
 */
import type { EnumValue } from '../core';

export const CouponStatus = {
  ACTIVE: 'ACTIVE',
  INVALIDATED: 'INVALIDATED',
  FULLY_REDEEMED: 'FULLY_REDEEMED',
} as const;
export type CouponStatus = EnumValue<typeof CouponStatus>;

/**
 * Requests carry the values, not the keys: "Food & Beverage" is valid, "Food and Beverage" isn't.
 */
export const CategoryList = {
  FOOD_AND_BEVERAGE: 'Food & Beverage',
  ENTERTAINMENT_AND_ATTRACTIONS: 'Entertainment & Attractions',
  EDUCATION_AND_ENRICHMENT: 'Education & Enrichment',
  HEALTH_AND_FITNESS: 'Health & Fitness',
  LIVING_AND_LIFESTYLE: 'Living & Lifestyle',
  ONLINE_DEALS: 'Online deals',
  SPA_AND_BEAUTY: 'Spa & Beauty',
} as const;
export type CategoryList = EnumValue<typeof CategoryList>;

export const SortBy = { MERCHANT_NAME: 'MERCHANT_NAME', DEFAULT: 'DEFAULT' } as const;
export type SortBy = EnumValue<typeof SortBy>;

export const SortOrder = { ASC: 'ASC', DESC: 'DESC' } as const;
export type SortOrder = EnumValue<typeof SortOrder>;
