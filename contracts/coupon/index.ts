export * as Common from '../core';
export * from './coupon-enumerations';
export * from './coupons';
