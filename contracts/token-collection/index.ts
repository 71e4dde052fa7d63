export * as Common from './common';
export { AddAppointment, GetAppointmentById, GetAvailability } from './token-appointments';
