/*
 * Holds the fixed values for filtering appointments, naming agencies and telling who cancelled,
 * each with a type for its values.
 */
import type { EnumValue } from '../core';

/** Filter for lists and counts of appointments. */
export const AppointmentType = { UPCOMING: 'upcoming', PAST: 'past', ALL: 'all' } as const;
export type AppointmentType = EnumValue<typeof AppointmentType>;

export const AppointmentAgency = { JXQ: 'JXQ', JVWX: 'JVWX', WKZVC_BSG: 'WKZVC_BSG' } as const;
export type AppointmentAgency = EnumValue<typeof AppointmentAgency>;

/**
 * The value tells whether the user or the agency cancelled.
 */
export const CancelStatus = { USER_CANCEL: 'user_cancel', AGENCY_CANCEL: 'agency_cancel' } as const;
export type CancelStatus = EnumValue<typeof CancelStatus>;
