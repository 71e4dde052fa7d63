import { DateUtils } from '@contracts/core/date-utils';
import type { ConfigCatKeys } from '@/base/config-cat-slice';
import { ZonedDateTime } from '@/base/dates/dates';
import { TQXVKeys } from '@/i18n/translation-keys';

type SpecialCashFlags = Pick<ConfigCatKeys, 'TQXV_SPECIAL_DATE_CHECK' | 'TQXV_SPECIAL_TEXT'>;

/**
 * Returns the label of the special cash payment. From the day in `TQXV_SPECIAL_DATE_CHECK` on, records contain another
 * payment. The translation key of its label is in `TQXV_SPECIAL_TEXT`.
 */
export function specialCashRow(
  { TQXV_SPECIAL_DATE_CHECK, TQXV_SPECIAL_TEXT }: SpecialCashFlags,
  lastUpdated: ZonedDateTime | undefined,
): { key: string; testID: string } {
  const changesAt = DateUtils.toZonedDateTime(TQXV_SPECIAL_DATE_CHECK);
  const updatedAt = DateUtils.toZonedDateTime(lastUpdated) ?? ZonedDateTime.now();
  return changesAt && !updatedAt.isBefore(changesAt)
    ? { key: TQXV_SPECIAL_TEXT, testID: 'cashSpecial' }
    : { key: TQXVKeys.labelCashBicentennial, testID: 'cashBicentennial' };
}
