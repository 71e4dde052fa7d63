import { getChildMedicalAppointments, getImmunisations } from '@contracts/healthcare';
import { type LocalDate, ZonedDateTime } from '@/base/dates/dates';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';

export type ImmunisationRecord = InstanceType<typeof getImmunisations.Domain.GetImmunisationResponseDataApiDomain>;

/** What the page shows of an appointment. */
export interface JXQAppointment {
  /** Missing when it can't be read. */
  date?: Date;
  address: string;
}

/** In the order in which the health board gives them. */
export const getAllImmunisationRecords = (token: Token, birthCertNo: string): Promise<ImmunisationRecord[]> =>
  callOperation(getImmunisations, {
    token,
    segments: [birthCertNo],
    convertEach: getImmunisations.Transformer.transformGetImmunisationsResponseApiDtoToDomain,
  });

/** From now on. How many and in which order is the health board's choice. */
export const getUpcomingAppointments = (token: Token, childUid: string, dateOfBirth: LocalDate) =>
  callOperation(getChildMedicalAppointments, {
    token,
    query: new getChildMedicalAppointments.Domain.GetChildMedicalAppointmentsRequestQueryApiDomain({
      childUid,
      dateOfBirth,
      // The device's zone has no name that the backend could read.
      fromDate: ZonedDateTime.now().withFixedOffsetZone(),
    }),
    convert: getChildMedicalAppointments.Transformer.transformGetChildMedicalAppointmentsResponseApiDtoToDomain,
  });
