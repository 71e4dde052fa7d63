import { Instant, ZoneId, ZoneOffset, type ZoneRules, ZoneRulesProvider } from '@js-joda/core';
import { worldZones } from './world-zones';

/** Who takes the date types from here has the zones too. The library is loaded with the first date that anybody needs. */
export * from '@js-joda/core';

const DAY_MS = 24 * 60 * 60 * 1000;

/** The device's zone without its name: it has the right offset for this moment, and forgets the past. */
const unnamedZone = ZoneId.systemDefault();

const isNow = (value: unknown) => value instanceof Instant && Math.abs(value.toEpochMilli() - Date.now()) < DAY_MS;

/** Some devices name a zone that no table has. */
function findDeviceZone(): ZoneId {
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
  return worldZones.getAvailableZoneIds().includes(timeZone) ? ZoneId.of(timeZone) : unnamedZone;
}

/**
 * To learn the zone's name and to unpack the table takes longer than all else that the first screen needs of dates. So
 * both wait until somebody asks for the name, or for another moment than this one.
 */
class DeviceZone extends ZoneId {
  private found?: ZoneId;

  private readonly lazyRules = new Proxy(unnamedZone.rules(), {
    get: (present, name: keyof ZoneRules) => (value: never, more: never) => {
      const rules: ZoneRules = isNow(value) ? present : this.zone.rules();
      return Reflect.apply(rules[name], rules, [value, more]);
    },
  });

  private get zone(): ZoneId {
    this.found ??= findDeviceZone();
    return this.found;
  }

  id(): string {
    return this.zone.id();
  }

  rules(): ZoneRules {
    return this.lazyRules;
  }
}

/** Zones such as "Etc/GMT-8", eight hours east, need no table. */
function fixedRules(id: string): ZoneRules | undefined {
  const [, hours] = /^Etc\/GMT([+-]\d+)$/.exec(id) ?? [];
  return hours === undefined ? undefined : ZoneOffset.ofHours(-Number(hours)).rules();
}

ZoneRulesProvider.getRules = (id) => fixedRules(id) ?? worldZones.getRules(id);
ZoneRulesProvider.getAvailableZoneIds = () => worldZones.getAvailableZoneIds();
const deviceZone = new DeviceZone();
ZoneId.systemDefault = () => deviceZone;
