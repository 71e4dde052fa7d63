import { DateUtils } from '../../contracts/core';
import { getChildMedicalAppointments } from '../../contracts/healthcare';
import { daysFromToday } from '../data/dates';
import type { KnownChild } from '../person-data/person-records';

const kinds = [
  { days: 0, time: '23:30', typeDescription: 'Night-time hearing test', venue: 'Lantern Family Clinic, Room 3' },
  { days: 1, time: '09:05', typeDescription: 'Developmental screening', venue: 'Lantern Family Clinic' },
  { days: 16, time: '14:30', typeDescription: 'Vaccination', venue: 'Windmill Family Clinic' },
  {
    days: 45,
    time: '12:00',
    typeDescription: 'Eye test',
    venue: 'Estavia Hospital for Women and Children, Tower B, Level 4, Specialist Clinic for Eyes and Ears',
  },
  { days: 131, time: '10:40', typeDescription: 'Dental check', venue: 'Observatory Family Clinic' },
] as const;

/** The soonest first. Each child has only some of the appointments. */
export function medicalAppointmentsOf({ birthCertificateNumber }: KnownChild) {
  const { ChildMedicalAppointmentApiDomain } = getChildMedicalAppointments.Domain;
  const own = Number(birthCertificateNumber.slice(-1)) % 2;
  return kinds
    .filter((_, index) => index === 3 || index % 2 === own)
    .map(
      ({ days, time, typeDescription, venue }, index) =>
        new ChildMedicalAppointmentApiDomain({
          id: `${birthCertificateNumber}-${index}`,
          typeDescription,
          venue,
          dateTime: DateUtils.isoToZonedDateTime(`${daysFromToday(days)}T${time}`) ?? undefined,
        }),
    );
}
