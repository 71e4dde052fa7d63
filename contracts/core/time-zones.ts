import { Instant, type LocalDateTime, ZoneId, ZoneOffset, type ZoneRules, ZoneRulesProvider } from '@js-joda/core';
import { worldZones } from './world-zones';

/** Who takes the date types from here has the zones too. The library is loaded with the first date that anybody needs. */
export * from '@js-joda/core';

/** The device's zone counts as its native dates do, which pickers hand out: in every year, and where no table knows it. */
const deviceRules = ZoneId.SYSTEM.rules();

/**
 * A time that the clocks skip or repeat has the offset before the change, as in native dates. The library would take the
 * other one, and a day that begins with a skipped hour would become the day before.
 */
function offsetOfLocalDateTime(local: LocalDateTime): ZoneOffset {
  const before = deviceRules.offset(local.minusDays(1).toInstant(ZoneOffset.UTC));
  const offset = deviceRules.offset(local.toInstant(before));
  return deviceRules.offset(local.toInstant(offset)).equals(offset) ? offset : before;
}

/**
 * The name goes out with dates that are sent, so it is one that others can read. To learn it takes longer than all else that
 * the first screen needs of dates: it waits until somebody asks.
 */
function nameDeviceZone(): string {
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
  const isKnown = worldZones.getAvailableZoneIds().includes(timeZone);
  return isKnown ? timeZone : deviceRules.offset(Instant.now()).id();
}

/** Then it is asked for again: the device may have travelled. */
const NAME_HOLDS_MS = 60_000;
let named: { zone: string; at: number } | undefined;

Object.assign(deviceRules, { offsetOfLocalDateTime });
Object.assign(ZoneId.SYSTEM, {
  id() {
    const now = Date.now();
    if (!named || Math.abs(now - named.at) > NAME_HOLDS_MS) named = { zone: nameDeviceZone(), at: now };
    return named.zone;
  },
});

/** Zones such as "Etc/GMT-8", eight hours east, need no table. */
function fixedRules(id: string): ZoneRules | undefined {
  const [, hours] = /^Etc\/GMT([+-]\d+)$/.exec(id) ?? [];
  return hours === undefined ? undefined : ZoneOffset.ofHours(-Number(hours)).rules();
}

ZoneRulesProvider.getRules = (id) => fixedRules(id) ?? worldZones.getRules(id);
ZoneRulesProvider.getAvailableZoneIds = () => worldZones.getAvailableZoneIds();
