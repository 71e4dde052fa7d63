import { expect, it } from 'vitest';
import { PhoneNumUtil } from './phone-number';

it.each([
  [81234567, '8123 4567'],
  ['18005550126', '1800 555 0126'],
  ['1800 555 0126', '1800 555 0126'],
  ['999', '999'],
])('formats %s as "%s"', (value, text) => {
  expect(PhoneNumUtil.formatPhoneNumber(value)).toBe(text);
});
