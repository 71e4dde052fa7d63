// Ten years of rules: the whole history of the world's zones is fifteen times as large.
import '@js-joda/timezone/dist/js-joda-timezone-10-year-range';
import { ZoneId, ZoneRulesProvider } from '@js-joda/core';

// The table has taken the place of the device's zone, whose own rules reach further back.
ZoneId.systemDefault = () => ZoneId.SYSTEM;

const { getRules, getAvailableZoneIds } = ZoneRulesProvider;

/** The table of all zones. Whoever uses it first waits while it is unpacked. */
export const worldZones = { getRules, getAvailableZoneIds };
