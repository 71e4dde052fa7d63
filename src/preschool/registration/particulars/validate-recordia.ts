import { PreschoolChildCitizenship } from '@contracts/preschool/preschool-enumerations';
import { toLocalDate } from '@/base/dates/date-helpers';
import { ResidentialStatus } from '@/codes/residential-status';
import type { RecordiaPerson } from '@/profile/person-data/recordia-client';
import { RecordiaService } from '@/profile/person-data/recordia-service';
import { authorisedCall } from '../authorised-call';

/** The person data that a user needs to register a child. */
export const RecordiaField = {
  NAME: 'Name',
  KTWX_OR_XQB: 'KTWX/XQB',
  GENDER: 'Gender',
  DATE_OF_BIRTH: 'Date of Birth',
  POSTAL_CODE: 'Postal Code',
} as const;
export type RecordiaField = (typeof RecordiaField)[keyof typeof RecordiaField];

export interface RecordiaFieldError {
  readonly field: RecordiaField;
  readonly message: 'not found';
}

const localStatuses: readonly unknown[] = [
  ResidentialStatus.CITIZEN,
  ResidentialStatus.PR,
  PreschoolChildCitizenship.SC,
  PreschoolChildCitizenship.PR,
];

/** Accepts a `ResidentialStatus` or a `PreschoolChildCitizenship`. */
export const isForeigner = (status: string | null | undefined): boolean => !localStatuses.includes(status);

/** Lists the missing person data. Without `person`, checks the signed-in user. */
export async function validateRecordia(person?: RecordiaPerson): Promise<RecordiaFieldError[]> {
  const { name, jwdxqb, sex, dob, residentialStatus, address } =
    person ?? (await authorisedCall((token) => RecordiaService.getPersonData(token), { showLoadingModal: false }));
  const needed: readonly [RecordiaField, unknown][] = [
    [RecordiaField.NAME, name],
    [RecordiaField.KTWX_OR_XQB, jwdxqb],
    [RecordiaField.GENDER, sex],
    [RecordiaField.DATE_OF_BIRTH, toLocalDate(dob)],
    // Foreigners enter their postal code themselves.
    [RecordiaField.POSTAL_CODE, isForeigner(residentialStatus) || address?.postal],
  ];
  return needed.flatMap(([field, value]) => (value ? [] : { field, message: 'not found' }));
}
