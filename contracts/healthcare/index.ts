// Records and converters of an operation are reached through its descriptor.
export { getChildMedicalAppointments, getImmunisations, getUpcomingAppointments } from './child-health';
