import { formatDate, type ZonedDateTime } from '@/base/dates/dates';
import { type PaymentMaintenance, PaymentSystem } from '@/benefits/wallet/payment-maintenance';
import { ThemeSelector } from '@/design-system';

interface Outage {
  type: PaymentSystem;
  start: ZonedDateTime;
  end: ZonedDateTime;
}

/** "BOTH" means that no QR code can be used for payments at all. */
export interface MaintenanceNotice extends Omit<Outage, 'type'> {
  type: PaymentSystem | 'BOTH';
  /** The payment system that is still down after the other one is back. */
  overlappedSecondaryMessage?: Outage;
}

/** Returns the maintenance notices for a wallet. The two payment systems share one only if both are down right now. */
export function maintenanceNotices(paynow?: PaymentMaintenance, nets?: PaymentMaintenance): MaintenanceNotice[] {
  if (!paynow?.isUnderMaintenance || !nets?.isUnderMaintenance) {
    return [paynow, nets]
      .flatMap((rail) => (rail?.shouldShowMessage ? [rail] : []))
      .sort((a, b) => a.start.toInstant().compareTo(b.start.toInstant()));
  }
  const [shorter, longer] = paynow.end.isBefore(nets.end) ? [paynow, nets] : [nets, paynow];
  return [
    {
      type: 'BOTH',
      start: paynow.start.isBefore(nets.start) ? nets.start : paynow.start,
      end: shorter.end,
      overlappedSecondaryMessage: longer.end.isEqual(shorter.end) ? undefined : longer,
    },
  ];
}

const fonts = ThemeSelector.getThemeAttributes().fontFamily;
const run = (font: string, text: string) => `<span style="font-family: ${font}">${text}</span>`;
const semiBold = (text: string) => run(fonts.SEMI_BOLD, text);

/** Formats a time as "9am", "9:30pm" or "midnight". */
const timeOf = (time: ZonedDateTime) =>
  time.hour() === 0 && time.minute() === 0 ? 'midnight' : formatDate(time, 'h:mma').replace(':00', '').toLowerCase();
const dayOf = (time: ZonedDateTime) => formatDate(time, 'EEE d MMM');

function whenOf({ start, end }: Pick<Outage, 'start' | 'end'>): string {
  if (start.toLocalDate().equals(end.toLocalDate())) {
    return `on ${semiBold(dayOf(start))}, from ${semiBold(`${timeOf(start)} to ${timeOf(end)}`)}`;
  }
  const [from, to] = [start, end].map((time) => semiBold(`${dayOf(time)}, ${timeOf(time)}`));
  return `from ${from} to ${to}`;
}

const labelOf = (type: PaymentSystem) => (type === PaymentSystem.PAYNOW ? 'PayNow' : 'NETS');

/** Returns HTML, always in English. */
export function maintenanceText({ type, overlappedSecondaryMessage: longer, ...window }: MaintenanceNotice): string {
  const leadIn = (text: string) => run(fonts.BOLD, text);
  if (type !== 'BOTH') {
    const rail = labelOf(type);
    return `${leadIn(`${rail} maintenance alert: `)}you'll not be able to scan ${rail} QR to pay ${whenOf(window)}`;
  }
  const both = `${leadIn('Maintenance alert: ')}you'll not be able to scan QR codes to pay ${whenOf(window)}`;
  if (!longer) return both;
  return `${both}<br><br>You'll also not be able to scan ${labelOf(longer.type)} QR to pay ${whenOf(longer)}`;
}
