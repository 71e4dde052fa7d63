import { Instant, type LocalDateTime, ZoneId, ZoneOffset, type ZoneRules, ZoneRulesProvider } from '@js-joda/core';
import { worldZones } from './world-zones';

/** Import date types from here, so that the time zones are set up. The library is loaded with the first date. */
export * from '@js-joda/core';

/**
 * The device's time zone has the same rules as native dates, which date pickers return. They cover all years, and also
 * zones that are missing in the table.
 */
const deviceRules = ZoneId.SYSTEM.rules();

/**
 * If the clocks skip or repeat a time, it gets the offset from before the change, as in native dates. The library would
 * use the other offset, and a day that begins with a skipped hour would become the previous day.
 */
function offsetOfLocalDateTime(local: LocalDateTime): ZoneOffset {
  const before = deviceRules.offset(local.minusDays(1).toInstant(ZoneOffset.UTC));
  const offset = deviceRules.offset(local.toInstant(before));
  return deviceRules.offset(local.toInstant(offset)).equals(offset) ? offset : before;
}

/**
 * Returns a name that other systems understand, because dates are sent with it. Finding the name takes longer than
 * everything else that the first screen does with dates, so it is only called when needed.
 */
function nameDeviceZone(): string {
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
  const isKnown = worldZones.getAvailableZoneIds().includes(timeZone);
  return isKnown ? timeZone : deviceRules.offset(Instant.now()).id();
}

/** The cached name expires, because the device can travel to another time zone. */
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

/** Zones such as "Etc/GMT-8" (UTC+08:00) have a fixed offset, and need no table. */
function fixedRules(id: string): ZoneRules | undefined {
  const [, hours] = /^Etc\/GMT([+-]\d+)$/.exec(id) ?? [];
  return hours === undefined ? undefined : ZoneOffset.ofHours(-Number(hours)).rules();
}

ZoneRulesProvider.getRules = (id) => fixedRules(id) ?? worldZones.getRules(id);
ZoneRulesProvider.getAvailableZoneIds = () => worldZones.getAvailableZoneIds();
