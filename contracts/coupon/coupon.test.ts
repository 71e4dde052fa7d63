/*
 * Converts plain objects to coupon records, validates them and compares the failures with the
 * expected ones. One more test covers the path of a request.
 */
import { expect, it } from 'vitest';
import { plainToInstance, requestPath, validateRecord } from '../core';
import type { Class } from '../core/fields';
import * as Coupon from '.';

/**
 * No coupon class declares `colour`. The rows with this object still expect no failure for it, so
 * unknown members have to stay allowed.
 */
const detail = { description: 'Two for one', termsAndConditions: 'Till noon', redemptionByCode: false, colour: 'red' };

// The order of the expected failures matters, because `toEqual` compares lists by position. They
// follow the order of the fields in the schema.
it.each<[Class, object, string[]]>([
  [Coupon.GetCouponsRequestQueriesApiDomain, {}, []],
  [
    Coupon.GetCouponsRequestQueriesApiDomain,
    { pageNumber: 0, size: 8, category: 'Food & Beverage', sortBy: 'DEFAULT', sortOrder: 'ASC' },
    [],
  ],
  [
    Coupon.GetCouponsRequestQueriesApiDomain,
    { pageNumber: '1', category: 'Food and Beverage', sortOrder: 'asc' },
    ['pageNumber IsNumber', 'category IsEnum', 'sortOrder IsEnum'],
  ],
  [Coupon.GetCouponsResponseApiDomain, { data: { coupons: [detail], totalPages: 1 } }, []],
  [
    Coupon.GetCouponsResponseApiDomain,
    { data: { coupons: ['a'] } },
    ['data.coupons.0 ValidateNested', 'data.totalPages IsNumber'],
  ],
  [Coupon.GetCouponDetailRequestQueriesApiDomain, { id: '12' }, ['id IsNumber']],
  [Coupon.GetCouponDetailResponseApiDomain, { data: detail }, []],
  [Coupon.GetCouponDetailResponseApiDomain, {}, ['data IsDefined']],
  [
    Coupon.GetCouponDetailResponseApiDomain,
    { data: { ...detail, description: '', redemptionByCode: undefined } },
    ['data.description IsString', 'data.redemptionByCode IsBoolean'],
  ],
  [Coupon.RedeemCouponRequestApiDomain, { couponId: 12, redemptionCode: 'a' }, []],
  [Coupon.RedeemCouponRequestApiDomain, { couponId: '12', redemptionCode: '' }, ['redemptionCode IsNotEmpty']],
])('%o finds these invalid fields: $2', async (record, dto, wrong) => {
  // `validateRecord` finds the rules through the prototype of the record, so the plain object has
  // to become an instance of its class first.
  const failures = await validateRecord(plainToInstance(record, dto));
  expect(failures.map(({ path, rule }) => `${path} ${rule}`)).toEqual(wrong);
});

it('joins the base path and the route', () => {
  expect(requestPath(Coupon.GetCouponsPaginated)).toBe('/coupon/api/v1/coupons-paginated');
});
