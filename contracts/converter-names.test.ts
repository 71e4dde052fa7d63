import { expect, it } from 'vitest';
import type { Class } from './core';
import * as contracts from './index';

/**
 * Converters that aren't named after their record: the first name is from the converter, the second from the record.
 * Callers already use both names, so they can't change.
 */
const IRREGULAR: Readonly<Record<string, string>> = {
  AgencyCreateUserNotificationRequest: 'CreateAgencyUserNotificationRequest',
  AppFeedbackRequest: 'CreateAppFeedbackRequest',
  AppRatingFeedbackRequest: 'CreateAppRatingFeedbackRequest',
  CreateCampaignResponseData: 'CreateCampaignResponse',
  EmailRequest: 'CreateEmailRequest',
  EmailResponseData: 'CreateEmailResponseData',
  FacilityDetailsRequest: 'GetFacilityDetailsRequest',
  GenerateTokenRequest: 'QELUserTokenData',
  GetBenefitsResponseData: 'Benefits',
  GetCarParkDetails: 'GetCarParkDetailsRequest',
  GetCarParkDetailsRespons: 'GetCarParkDetailsResponse',
  GetCase: 'GetCaseRequest',
  GetCaseResponseData: 'Case',
  GetCases: 'GetCasesRequest',
  GetDetailResponseData: 'GetDetailResponse',
  GetDetailsByCentreCodeResponse: 'GetDetailResponse',
  GetDetailsByCentreCodeResponseData: 'PreschoolDetailsDomain',
  GetEServiceGroupDetailResponse: 'GetEServiceGroupDetailResponseData',
  GetEligibilityResponseData: 'GetEligibilityResponse',
  GetHashedJwdxqbsFromUserIdsRequest: 'GetHashJwdxqbsFromUserIdsRequest',
  GetHashedJwdxqbsFromUserIdsResponse: 'GetHashJwdxqbsFromUserIdsResponse',
  GetImmunisationsResponse: 'GetImmunisationResponseData',
  GetImmunisationsResponseData: 'GetImmunisationResponseData',
  GetInfoPreferencesResponseData: 'InfoPreferencesData',
  GetPreferencesResponseData: 'PreferencesData',
  GetRqwBenefitsResponseData: 'GetRqwBenefitsResponse',
  GetServiceBundlesByIdsResponseData: 'QueryServiceBundleResponse',
  GetStatementOfBenefitsResponseData: 'GetStatementOfBenefitsResponse',
  GetSummaryResponseData: 'GetSummaryResponse',
  GetUpcomingAppointmentsResponse: 'GetUpcomingAppointmentsResponseData',
  GetUserIdentifierResponse: 'GetUserIdentifierResponseData',
  QueryEServiceRecentSearchResponseEntityData: 'QueryEServiceRecentSearchEntityResponse',
  RefreshTokenResponseData: 'RefreshTokenResponse',
  RequestFacilityBookingResponse: 'RequestFacilityBookingResponseData',
  ResumeConsentFullResponseData: 'ResumeConsentFullResponse',
  ResumeConsentResponseData: 'ResumeConsentResponse',
  SearchByLocationResponseData: 'PreschoolSearchResponseData',
  SubmitCase: 'SubmitCaseRequest',
  SubmitReferral: 'SubmitReferralRequest',
  SubmitSurvey: 'SubmitSurveyRequest',
  UploadAttachment: 'UploadAttachmentRequest',
  UploadAttachments: 'UploadAttachmentsRequest',
  UserRolesUnifiedResponse: 'UserRolesResponse',
  WebFeedbackRequest: 'CreateWebFeedbackRequest',
};

/** Removes parts of a name that differ from folder to folder, such as "RequestBody" and "RequestQuery". */
const subjectOf = (name: string) =>
  name
    .replace(/A(?:pi|PI)(?:Domain)?/g, '')
    .replace(/(?:Data)?Request(?:Body|Data|Query|Queries)?$/, 'Request')
    .replace(/ResponseBody$/, 'Response');

/** Returns "GetCaseResponse" for "transformGetCaseResponseApiDtoToDomain". */
function subjectOfConverter(name: string, operation: string): string {
  const subject = subjectOf(
    name
      .replace(/^transform/, '')
      // The roles service uses "Data" in names of converters for whole responses.
      .replace(/DataApiDtotoToDomain$/, 'ApiDtoToDomain')
      .replace(/(?:Domain)?(?:ToDto|(?:Dto)?ToDomain)$/, ''),
  );
  return /^Re(?:quest|sponse)(?:Data)?$/.test(subject) ? operation + subject : subject;
}

interface Converter {
  (value: object): unknown;
  readonly record: Class;
}
const isConverter = (value: unknown): value is Converter => typeof value === 'function' && 'record' in value;

function misfit(name: string, converter: Converter, operation: string): string | undefined {
  const { record } = converter;
  // "…ToDtoV2" converts the record "…V2".
  const [version = ''] = /(?:V\d+)?$/.exec(name) ?? [];
  const unversioned = name.slice(0, name.length - version.length);
  const subject = subjectOfConverter(unversioned, operation);
  const isOfRecord = subjectOf(record.name) === subjectOf((IRREGULAR[subject] ?? subject) + version);
  if (!isOfRecord) return `${name} converts ${record.name}`;
  // Converters for received objects return an instance of the record, those for sending return a plain object.
  const readsTheWire = converter({}) instanceof record;
  return readsTheWire === unversioned.endsWith('ToDto') ? `${name} converts the other way` : undefined;
}

function misfitsIn(group: object, operation: string, seen: Set<unknown>): string[] {
  if (seen.has(group)) return [];
  seen.add(group);
  return Object.entries(group).flatMap(([name, member]: [string, unknown]) => {
    if (isConverter(member)) return misfit(name, member, operation) ?? [];
    if (typeof member !== 'object' || member === null) return [];
    return misfitsIn(member, /^Transformers?$/.test(name) ? operation : name, seen);
  });
}

it('names every converter for the record that it converts, and for its direction', () => {
  expect(misfitsIn(contracts, '', new Set())).toEqual([]);
});
