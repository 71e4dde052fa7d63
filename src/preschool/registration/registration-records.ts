import type {
  PreschoolChildCitizenship,
  PreschoolLevel,
  PreschoolServiceType,
} from '@contracts/preschool/preschool-enumerations';
import type { PreschoolInterestRelationToChild } from '@contracts/preschool/registration-enumerations';
import type { LocalDate } from '@/base/dates/dates';

/** One of the user's children. The number is the child's key everywhere in the registration. */
export interface RegistrationChild {
  readonly birthCertNo: string;
  readonly name: string;
  readonly dob: Date;
}

// Every member is there from the beginning, so that two records can be compared.

export interface EnrolmentInfo {
  readonly childCitizenship: PreschoolChildCitizenship | undefined;
  readonly preschoolServiceType: PreschoolServiceType | undefined;
  readonly preschoolLevel: PreschoolLevel | undefined;
  readonly enrolmentDate: LocalDate | undefined;
}

/** Who registers the child. */
export interface UserParticulars {
  readonly jwdxqb: string | undefined;
  readonly dob: Date | null | undefined;
  readonly name: string | undefined;
  readonly postalCode: string | undefined;
  readonly relationshipToChild: PreschoolInterestRelationToChild | undefined;
  readonly citizenshipType: PreschoolChildCitizenship | undefined;
  /** Without the country's calling code. */
  readonly mobileNo: string | undefined;
  /** A key of the app's `Nationality`. */
  readonly nationality: string | undefined;
  readonly email: string | undefined;
}
