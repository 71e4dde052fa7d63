import { CountrySettings } from '@contracts/core/settings';
import type { InboxItem } from '@contracts/notification/inbox-items';
import type { RecordiaAddress } from '@/profile/person-data/recordia-person';

export interface Floor {
  /** As it is held; a notice may lack one. */
  floor?: unknown;
  renovations: InboxItem[];
}

const numberOf = (floor: unknown) => (/^\d+$/.test(String(floor)) ? Number(floor) : Number.POSITIVE_INFINITY);

/** A notice with a start is a renovation, any other one a fault of a lift. The lowest floor comes first. */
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
  // Those without a number keep the order in which they came. Infinity less itself is no number.
  const floors = [...groups.values()].sort((a, b) => numberOf(a.floor) - numberOf(b.floor) || 0);
  return { liftFaults, floors };
}

/** Where the notices are about, without floor and unit. Empty when nobody knows. */
export function toAddressLine(address: Partial<RecordiaAddress> | null): string {
  const { type, addr1, addr2, block, street, building, postal } = address ?? {};
  const joined = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(', ');
  if (type === 'OVERSEAS') return joined(addr1, addr2);
  if (!postal) return '';
  return joined(block && street && `${block} ${street}`, building) || CountrySettings.postalPrefix + postal;
}
