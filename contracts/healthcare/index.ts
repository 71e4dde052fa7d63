// An operation's records and converters are members of its descriptor.
export { getChildMedicalAppointments, getImmunisations, getUpcomingAppointments } from './child-health';
