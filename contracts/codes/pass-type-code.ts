/*
 * Pairs pass names with their codes, and gives a text for those entries whose wording differs from
 * the key with its underscores turned into spaces. HOLIDAY_WORK_PASS_2 and HOLIDAY_WORK_PASS_3
 * share one text, so a description does not identify a single code. The codes mix upper and lower
 * case, as in 'HwpA1'.
 */
import type { EnumValue } from '../core';
import { codeTable } from './code-table';

/** These passes are invented. The real table comes from the person-data service. */
export const RecordiaPassTypeCode = codeTable(
  {
    TRADER_PASS: 'TR',
    GUEST_WORKER_PASS: 'GWP',
    ARTIST_PASS: 'ATP',
    RESEARCHER_PASS: 'RSP',
    CRAFT_PASS: 'CRFT',
    MASTER_CRAFT_PASS: 'CRFT+',
    SHIP_HARBOUR_CREW_LONG_STAY_PASS: 'SCP',
    HOLIDAY_WORK_PASS: 'HwpA1',
    HOLIDAY_WORK_PASS_2: 'HwpB2',
    HOLIDAY_WORK_PASS_3: 'HwpSea',
    STUDENT_PASS: 'STP',
    LONG_TERM_VISIT_PASS: 'LVP',
    FAMILY_VISIT_PASS: 'FamVis',
    STOP_OVER: 'StpOv',
    COMPANIONS_PASS: 'CPN',
    CHILD_COMPANION_PASS: 'CCP',
    REFUGE: 'RfgPt',
  },
  {
    SHIP_HARBOUR_CREW_LONG_STAY_PASS: 'SHIP & HARBOUR CREW LONG-STAY PASS',
    HOLIDAY_WORK_PASS_2: 'HOLIDAY WORK PASS',
    HOLIDAY_WORK_PASS_3: 'HOLIDAY WORK PASS',
    LONG_TERM_VISIT_PASS: 'LONG-TERM VISIT PASS',
    STOP_OVER: 'STOPOVER',
    COMPANIONS_PASS: "COMPANION'S PASS",
  },
);
/**
 * TypeScript keeps types and values apart, so one import of this name brings both.
 */
export type RecordiaPassTypeCode = EnumValue<typeof RecordiaPassTypeCode>;
