/*
 * Holds the templates from which the sample appointments are made, one list for adults and one for
 * children. `createRecords` goes through a list again and again until it has enough records. It
 * converts the times, looks up a venue by `building`, and copies the remaining fields onto the
 * record, where they override the generated values.
 */
import { AppointmentAgency } from '../../contracts/appointment/appointment-enumerations';
import type { AppointmentApiDomain } from '../../contracts/appointment/appointment-records';

/** A template for the sample appointments. */
export interface AppointmentKind extends Partial<AppointmentApiDomain> {
  title: string;
  agency: AppointmentAgency;
  /** "HH:MM" */
  start: string;
  /**
   * If it's left out, the record gets no end time.
   */
  end?: string;
  /** Takes place in buildings whose names end with this text. Undefined: online, or at a place without a name. */
  building?: string;
}

const { JXQ, JVWX, WKZVC_BSG } = AppointmentAgency;

/**
 * Defaults for the templates below. They are spread first, so that a template can replace a value,
 * or remove it with `undefined`, as online appointments do with `building`.
 */
const clinic = { agency: JXQ, building: 'Family Clinic', contactNumber: '61230000' };
const cityHall = { agency: JVWX, building: 'Community Hub', email: 'appointments@estavia.example' };
const centre = {
  agency: WKZVC_BSG,
  building: 'Sports Centre',
  contactNumber: '61239999',
  email: 'hello@sports.example',
};

/**
 * The position matters: the record with index 8 uses the second of these seven templates. Adding
 * or moving one changes which appointments are cancelled or unread.
 */
export const adultKinds: readonly AppointmentKind[] = [
  {
    ...clinic,
    title: 'Health screening',
    start: '09:00',
    end: '10:30',
    importantNotes: 'Please do not eat or drink anything but water for eight hours before your visit.',
  },
  { ...cityHall, title: 'Collect your identity card', start: '11:15', venueDescription: 'Counter 4, Level 2' },
  {
    ...cityHall,
    title: 'Advice on your housing application, with a talk about loans and grants for first-time buyers',
    start: '14:00',
    end: '15:30',
    building: undefined,
    isVirtual: true,
  },
  { ...clinic, title: 'Dental check', start: '16:45', end: '17:15', venueDescription: 'Room 12' },
  {
    ...centre,
    title: 'Fitness test',
    start: '07:30',
    end: '09:00',
    importantNotes: 'Bring running shoes and a towel.',
  },
  {
    ...cityHall,
    title: 'Mediation session',
    start: '12:00',
    end: '13:00',
    building: undefined,
    venueDescription: 'At your home',
    hideAgencyContactInfo: true,
  },
  { ...clinic, title: 'Vaccination', start: '10:05', building: 'Public Library', contactNumber: undefined },
];

/**
 * Every eighth record is cancelled, beginning with index 3. As there are four templates, this hits
 * only the last one, the talk with the nurse.
 */
export const childKinds: readonly AppointmentKind[] = [
  { ...clinic, title: 'Developmental screening', start: '09:40', end: '10:20', venueDescription: 'Room 3' },
  { ...clinic, title: 'Vaccination: second dose', start: '11:00' },
  { ...clinic, title: 'Eye test', start: '15:20', end: '15:40' },
  {
    ...clinic,
    title: 'Talk with the school nurse',
    start: '13:30',
    end: '14:00',
    building: undefined,
    isVirtual: true,
  },
];
