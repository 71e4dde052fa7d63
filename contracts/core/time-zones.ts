import { Instant, ZoneId, ZoneOffset, type ZoneRules, ZoneRulesProvider } from '@js-joda/core';
import { worldZones } from './world-zones';

const DAY_MS = 24 * 60 * 60 * 1000;

const deviceZone = new Intl.DateTimeFormat().resolvedOptions().timeZone;
const deviceRules = ZoneId.systemDefault().rules();

/** Some devices name a zone that no table has. */
const tableRules = () =>
  worldZones.getAvailableZoneIds().includes(deviceZone) ? worldZones.getRules(deviceZone) : deviceRules;

const isNow = (value: unknown) => value instanceof Instant && Math.abs(value.toEpochMilli() - Date.now()) < DAY_MS;

/** The device itself knows the offset of this moment; the table is asked for every other one. */
const rulesOfDeviceZone = new Proxy(deviceRules, {
  get(_, name: keyof ZoneRules) {
    return (value: never, ...more: never[]) => {
      const rules: ZoneRules = isNow(value) ? deviceRules : tableRules();
      return Reflect.apply(rules[name], rules, [value, ...more]);
    };
  },
});

/** Zones such as "Etc/GMT-8", eight hours east, need no table. */
function fixedRules(id: string): ZoneRules | undefined {
  const [, hours] = /^Etc\/GMT([+-]\d+)$/.exec(id) ?? [];
  return hours === undefined ? undefined : ZoneOffset.ofHours(-Number(hours)).rules();
}

// The first screen needs no more than these two.
ZoneRulesProvider.getRules = (id) =>
  fixedRules(id) ?? (id === deviceZone ? rulesOfDeviceZone : worldZones.getRules(id));
ZoneRulesProvider.getAvailableZoneIds = () => worldZones.getAvailableZoneIds();
if (deviceZone) {
  const systemDefault = ZoneId.of(deviceZone);
  ZoneId.systemDefault = () => systemDefault;
}
