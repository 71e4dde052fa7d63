import { CountrySettings } from '@contracts/core/settings';
import type { InboxItem } from '@contracts/notification/inbox-items';
import type { RecordiaAddress } from '@/profile/person-data/recordia-person';

export interface Floor {
  /** The value from the notices, which may be missing. */
  floor?: unknown;
  renovations: InboxItem[];
}

const numberOf = (floor: unknown) => (/^\d+$/.test(String(floor)) ? Number(floor) : Number.POSITIVE_INFINITY);

/** Groups the notices: renovations have a start date, lift faults don't. The lowest floor comes first. */
export function groupNotices(notices: readonly InboxItem[]): { liftFaults: InboxItem[]; floors: Floor[] } {
  const liftFaults: InboxItem[] = [];
  const groups = new Map<string, Floor>();
  for (const notice of notices) {
    const { renovationStartDate, renovationFloor: floor } = notice.entries[0]?.metadata ?? {};
    if (!renovationStartDate) {
      liftFaults.push(notice);
      continue;
    }
    const key = String(floor ?? '');
    const group = groups.get(key) ?? { floor, renovations: [] };
    groups.set(key, group);
    group.renovations.push(notice);
  }
  // Floors without a number keep their order. The difference of two infinities is NaN, hence the `|| 0`.
  const floors = [...groups.values()].sort((a, b) => numberOf(a.floor) - numberOf(b.floor) || 0);
  return { liftFaults, floors };
}

/** The address to which the notices refer, without floor and unit. Empty if it is unknown. */
export function toAddressLine(address: Partial<RecordiaAddress> | null): string {
  const { type, addr1, addr2, block, street, building, postal } = address ?? {};
  const joined = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(', ');
  if (type === 'OVERSEAS') return joined(addr1, addr2);
  if (!postal) return '';
  return joined(block && street && `${block} ${street}`, building) || CountrySettings.postalPrefix + postal;
}
