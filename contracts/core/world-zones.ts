// This file contains ten years of rules. The complete history of all time zones is fifteen times as large.
import '@js-joda/timezone/dist/js-joda-timezone-10-year-range';
import { ZoneId, ZoneRulesProvider } from '@js-joda/core';

// The import has replaced the device's time zone. This restores the original one, which covers more years.
ZoneId.systemDefault = () => ZoneId.SYSTEM;

const { getRules, getAvailableZoneIds } = ZoneRulesProvider;

/** The table of all time zones. Its first use is slow, because the table has to be unpacked. */
export const worldZones = { getRules, getAvailableZoneIds };
