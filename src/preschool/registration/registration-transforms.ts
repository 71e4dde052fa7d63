import { PreschoolChildCitizenship, PreschoolServiceType } from '@contracts/preschool/preschool-enumerations';
import type { SearchByCentreCodesResponseDataApiDomain } from '@contracts/preschool/preschool-search';
import type {
  CentreEligibilityApiDomain,
  GetCentresEligibilityRequestApiDomain,
  RegisterInterestRequestApiDomain,
} from '@contracts/preschool/registration';
import {
  PreschoolInterestEligibilityStatus,
  PreschoolInterestRelationToChild,
  PreschoolInterestServiceType,
} from '@contracts/preschool/registration-enumerations';
import { getFormattedString, toLocalDate } from '@/base/dates/date-helpers';
import { ResidentialStatus } from '@/codes/residential-status';
import { Sex } from '@/codes/sex';
import type { RecordiaPerson } from '@/profile/person-data/recordia-client';
import { enrolmentDateDisplayFormat } from './registration-display';
import type { EnrolmentInfo, RegistrationChild, UserParticulars } from './registration-records';

const toCalendarDate = (date: Date | null | undefined) => toLocalDate(date)?.toString();

/** The members that describe the child and the enrolment date in every request. */
const childMembers = (child: RegistrationChild, { enrolmentDate, childCitizenship }: EnrolmentInfo) => ({
  enrolPeriod: getFormattedString(enrolmentDate, enrolmentDateDisplayFormat),
  dob: toCalendarDate(child.dob),
  jwdxqb: child.birthCertNo,
  name: child.name,
  citizenshipType: childCitizenship,
});

export const transformModelToCentreEligibilty = (
  child: RegistrationChild,
  enrolmentInfo: EnrolmentInfo,
  centreCodes: readonly string[],
): GetCentresEligibilityRequestApiDomain => ({
  child: {
    ...childMembers(child, enrolmentInfo),
    serviceType: enrolmentInfo.preschoolServiceType,
    centreCodes: [...centreCodes],
  },
});

const registeredServiceTypes = new Map<PreschoolServiceType | undefined, PreschoolInterestServiceType>([
  [PreschoolServiceType.FULL_DAY, PreschoolInterestServiceType.FULL_DAY],
  [PreschoolServiceType.HALF_DAY_AM, PreschoolInterestServiceType.HALF_DAY_AM],
  [PreschoolServiceType.HALF_DAY_PM, PreschoolInterestServiceType.HALF_DAY_PM],
]);

export const constructPreschoolInterestRequest = (
  child: RegistrationChild,
  enrolmentInfo: EnrolmentInfo,
  { dob, email, jwdxqb, mobileNo, name, postalCode, relationshipToChild, citizenshipType }: UserParticulars,
  selectedCentresDetails: readonly CentreEligibilityApiDomain[],
): RegisterInterestRequestApiDomain => ({
  applicant: {
    dob: toCalendarDate(dob),
    emailAddress: email,
    jwdxqb,
    mobileNo,
    name,
    postalCode,
    relationshipToChild,
    citizenshipType,
  },
  children: [
    {
      ...childMembers(child, enrolmentInfo),
      serviceType: registeredServiceTypes.get(enrolmentInfo.preschoolServiceType),
      centreCodes: selectedCentresDetails.map(({ centreCode }) => centreCode),
    },
  ],
});

const citizenships = new Map<string | undefined, PreschoolChildCitizenship>([
  [ResidentialStatus.CITIZEN, PreschoolChildCitizenship.SC],
  [ResidentialStatus.PR, PreschoolChildCitizenship.PR],
  [ResidentialStatus.ALIEN, PreschoolChildCitizenship.FR],
  [ResidentialStatus.XQB_HOLDER, PreschoolChildCitizenship.FR],
  [ResidentialStatus.UNKNOWN, PreschoolChildCitizenship.FR],
  [ResidentialStatus.NOT_APPLICABLE, PreschoolChildCitizenship.FR],
]);

export const transformRecordiaPersonToUserParticulars = (person: RecordiaPerson): UserParticulars => ({
  jwdxqb: person.jwdxqb,
  dob: person.dob,
  name: person.name,
  postalCode: person.address?.postal ?? '',
  relationshipToChild:
    person.sex === Sex.FEMALE ? PreschoolInterestRelationToChild.MOTHER : PreschoolInterestRelationToChild.FATHER,
  citizenshipType: citizenships.get(person.residentialStatus),
  mobileNo: person.mobileNo?.nbr ?? '',
  nationality: person.nationality,
  email: person.email?.toUpperCase() ?? '',
});

/** Converts a centre where the child is already registered. */
export const transformToEligibilityDetails = ({
  centreCode,
  centreName,
  address,
  serviceModel,
}: SearchByCentreCodesResponseDataApiDomain): CentreEligibilityApiDomain => ({
  centreCode,
  centreName,
  centreAddress: address,
  eligibility: PreschoolInterestEligibilityStatus.REGISTERED,
  serviceModel,
});
