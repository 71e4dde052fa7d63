import { getChildMedicalAppointments, getImmunisations } from '@contracts/healthcare';
import { type LocalDate, ZonedDateTime } from '@/base/dates/dates';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';

export type ImmunisationRecord = InstanceType<typeof getImmunisations.Domain.GetImmunisationResponseDataApiDomain>;

/** A child's appointment, as the page shows it. */
export interface JXQAppointment {
  /** Undefined if the backend's date is invalid. */
  date?: Date;
  address: string;
}

interface ChildMedicalAppointments {
  /** Missing if the health board couldn't be reached. If there are no appointments, the list is empty. */
  appointments?: { id: string; typeDescription: string; dateTime: string; venue: string }[];
}

/** Returns the records in the health board's order. */
export const getAllImmunisationRecords = (token: Token, birthCertNo: string): Promise<ImmunisationRecord[]> =>
  callOperation(getImmunisations, {
    token,
    segments: [birthCertNo],
    convertEach: getImmunisations.Transformer.transformGetImmunisationsResponseApiDtoToDomain,
  });

/** Returns the appointments from now on, unconverted. The health board decides how many it sends, and in which order. */
export const getUpcomingAppointments = (token: Token, childUid: string, dateOfBirth: LocalDate) =>
  callOperation(getChildMedicalAppointments, {
    token,
    query: new getChildMedicalAppointments.Domain.GetChildMedicalAppointmentsRequestQueryApiDomain({
      childUid,
      dateOfBirth,
      // The backend can't read the name of the device's time zone, so only its offset is sent.
      fromDate: ZonedDateTime.now().withFixedOffsetZone(),
    }),
    convertData: (data) => data as ChildMedicalAppointments,
  });
