import { getImmunisations } from '../../contracts/healthcare';
import type { Child } from '../data/people';
import { places } from '../data/places';

/** The doses that children of Estavia get, in the order of the vaccination plan. */
const plan: readonly { name: string; sequenceNo: number | string; months: number }[] = [
  { name: 'Tuberculosis (BCG)', sequenceNo: 1, months: 0 },
  { name: 'Hepatitis B', sequenceNo: 1, months: 0 },
  { name: 'Diphtheria, tetanus, pertussis, polio and Haemophilus influenzae type b', sequenceNo: 1, months: 2 },
  { name: 'Hepatitis B', sequenceNo: 2, months: 2 },
  { name: 'Diphtheria, tetanus, pertussis, polio and Haemophilus influenzae type b', sequenceNo: 2, months: 4 },
  { name: 'Pneumococcal conjugate', sequenceNo: 1, months: 4 },
  { name: 'Hepatitis B', sequenceNo: 3, months: 6 },
  { name: 'Influenza', sequenceNo: 1, months: 6 },
  { name: 'Measles, mumps and rubella', sequenceNo: 1, months: 12 },
  { name: 'Pneumococcal conjugate', sequenceNo: 'Booster 1', months: 12 },
  { name: 'Chickenpox', sequenceNo: 1, months: 12 },
  { name: 'Measles, mumps and rubella', sequenceNo: 2, months: 15 },
  { name: 'Polio', sequenceNo: 'Booster 2', months: 48 },
];

const clinics = places.filter(({ name }) => name.endsWith('Family Clinic'));

function monthsAfter(date: string, months: number): string {
  const day = new Date(date);
  day.setUTCMonth(day.getUTCMonth() + months);
  return day.toISOString().slice(0, 10);
}

/** The doses that the plan contains up to the child's age. Some lack a date or clinic that nobody has reported. */
export function immunisationsOf({ dateOfBirth }: Child) {
  const { GetImmunisationResponseDataApiDomain } = getImmunisations.Domain;
  const today = new Date().toISOString().slice(0, 10);
  return plan
    .map(({ months, ...dose }, index) => ({ ...dose, index, day: monthsAfter(dateOfBirth, months) }))
    .filter(({ day }) => day <= today)
    .map(
      ({ name, sequenceNo, index, day }) =>
        new GetImmunisationResponseDataApiDomain({
          sortId: index + 1,
          name,
          sequenceNo,
          date: index % 6 === 3 ? null : day,
          ...(index % 5 !== 2 && { clinicName: clinics[index % clinics.length]?.name }),
        }),
    )
    .reverse();
}
