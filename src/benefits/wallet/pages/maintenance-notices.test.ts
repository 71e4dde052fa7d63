/*
 * Checks the choice of notices and their wording together. A row of the table gives an optional
 * maintenance window for PayNow and for NETS, plus the texts expected from them in order. The
 * markup is removed before the comparison, so fonts aren't covered.
 */
import { expect, it } from 'vitest';
import { ZonedDateTime } from '@/base/dates/dates';
import { type PaymentMaintenance, PaymentSystem } from '@/benefits/wallet/payment-maintenance';
import { maintenanceNotices, maintenanceText } from './maintenance-notices';

/**
 * Times are a day and an hour of August 2023. Without "down" the maintenance is announced but not
 * under way.
 */
type Window = readonly [start: string, end: string, isDown?: 'down'];

const rail = (type: PaymentSystem, window?: Window): PaymentMaintenance => {
  // A system without a window is still passed on, so the first row tests states with nothing to
  // show, not missing arguments.
  if (!window) return { type, shouldShowMessage: false, isUnderMaintenance: null, start: null, end: null };
  // The slice drops the "down" mark, which can't be parsed as a time. "05T09:00" becomes
  // 2023-08-05T09:00+08:00.
  const [start, end] = window.slice(0, 2).map((time) => ZonedDateTime.parse(`2023-08-${time}+08:00`));
  return { type, shouldShowMessage: true, isUnderMaintenance: window[2] === 'down', start: start!, end: end! };
};
/**
 * Line breaks are replaced first, because the second pattern would delete them as tags and run the
 * two sentences together.
 */
const textsOf = (paynow?: Window, nets?: Window) =>
  maintenanceNotices(rail(PaymentSystem.PAYNOW, paynow), rail(PaymentSystem.OCBC_NETS, nets)).map((notice) =>
    maintenanceText(notice)
      .replaceAll('<br>', '\n')
      .replace(/<[^>]+>/g, ''),
  );

const PAYNOW = "PayNow maintenance alert: you'll not be able to scan PayNow QR to pay";
const NETS = "NETS maintenance alert: you'll not be able to scan NETS QR to pay";
const BOTH = "Maintenance alert: you'll not be able to scan QR codes to pay";

it.each<[Window | undefined, Window | undefined, string[]]>([
  [undefined, undefined, []],
  [['05T09:00', '05T11:30'], undefined, [`${PAYNOW} on Sat 5 Aug, from 9am to 11:30am`]],
  [undefined, ['05T23:00', '06T02:00'], [`${NETS} from Sat 5 Aug, 11pm to Sun 6 Aug, 2am`]],
  // Only 12am itself is called midnight.
  [['05T00:00', '05T12:00'], undefined, [`${PAYNOW} on Sat 5 Aug, from midnight to 12pm`]],
  [['05T00:12', '05T01:12'], undefined, [`${PAYNOW} on Sat 5 Aug, from 12:12am to 1:12am`]],
  // As long as one of the two still works, each has its own notice, the earlier one first.
  [
    ['06T09:00', '06T10:00'],
    ['05T09:00', '05T10:00', 'down'],
    [`${NETS} on Sat 5 Aug, from 9am to 10am`, `${PAYNOW} on Sun 6 Aug, from 9am to 10am`],
  ],
  [['05T00:00', '05T04:00', 'down'], ['05T01:00', '05T04:00', 'down'], [`${BOTH} on Sat 5 Aug, from 1am to 4am`]],
  [
    ['05T00:00', '05T04:00', 'down'],
    ['05T01:00', '05T03:00', 'down'],
    [
      `${BOTH} on Sat 5 Aug, from 1am to 3am\n\nYou'll also not be able to scan PayNow QR to pay on Sat 5 Aug, from midnight to 4am`,
    ],
  ],
  [
    ['05T02:00', '05T03:00', 'down'],
    ['05T01:00', '05T05:00', 'down'],
    [
      `${BOTH} on Sat 5 Aug, from 2am to 3am\n\nYou'll also not be able to scan NETS QR to pay on Sat 5 Aug, from 1am to 5am`,
    ],
  ],
])('describes a maintenance of PayNow at %o and of NETS at %o', (paynow, nets, texts) => {
  expect(textsOf(paynow, nets)).toEqual(texts);
});
