import { expect, it } from 'vitest';
import { ZonedDateTime } from '@/base/dates/dates';
import { TQXVKeys } from '@/i18n/translation-keys';
import { specialCashRow } from './tollvane-rules';

const special = 'TQXV.label-cash-special-payment';

it.each([
  ['2022-11-01', '2022-10-31T23:59+08:00', TQXVKeys.labelCashBicentennial],
  ['2022-11-01', '2022-11-01T00:00+08:00', special],
  ['2022-11-01', '2022-10-31T16:00Z', special],
  ['2022-11-01', undefined, special],
  ['', '2022-11-01T00:00+08:00', TQXVKeys.labelCashBicentennial],
  ['soon', '2022-11-01T00:00+08:00', TQXVKeys.labelCashBicentennial],
])('with the flag %j, a record of %s has the label %s', (day, lastUpdated, key) => {
  const flags = { TQXV_SPECIAL_DATE_CHECK: day, TQXV_SPECIAL_TEXT: special };
  expect(specialCashRow(flags, lastUpdated ? ZonedDateTime.parse(lastUpdated) : undefined).key).toBe(key);
});
