import type {
  PreschoolChildCitizenship,
  PreschoolLevel,
  PreschoolServiceType,
} from '@contracts/preschool/preschool-enumerations';
import type { PreschoolInterestRelationToChild } from '@contracts/preschool/registration-enumerations';
import type { LocalDate } from '@/base/dates/dates';

/** One of the user's children. `birthCertNo` identifies the child throughout the registration. */
export interface RegistrationChild {
  readonly birthCertNo: string;
  readonly name: string;
  readonly dob: Date;
}

// No member is optional, so that two records can be compared.

export interface EnrolmentInfo {
  readonly childCitizenship: PreschoolChildCitizenship | undefined;
  readonly preschoolServiceType: PreschoolServiceType | undefined;
  readonly preschoolLevel: PreschoolLevel | undefined;
  readonly enrolmentDate: LocalDate | undefined;
}

/** The applicant: the parent who registers the child. */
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
