/*
 * Covers two calls about the main applicant: reading what the service knows of the signed-in user,
 * and creating a draft application from the applicant's details. The draft goes to a fixed route
 * because its id only arrives in the response, while reading the user takes an application id in
 * the query string. Which draft details are required varies by user, so their validation is tied
 * to groups.
 */
import {
  RecordiaCountryPlaceCode,
  RecordiaDialectCode,
  RecordiaNationalityCitizenshipCode,
  RecordiaRaceCode,
  RecordiaSexCode,
} from '../codes';
import {
  ApiRecord,
  IsEmail,
  IsEnum,
  IsNotEmpty,
  IsOptional,
  IsQZJwdxqb,
  IsString,
  JwdxqbClassTransformer,
  MustBeBoolean,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  ValidateNested,
} from '../core';
import { BRAddress, BRApplicantDetailsPayload, BRContactDomain } from './applicants';
import { ECravelleEligibility } from './application-flow';
import { basePath } from './application-routes';
import { EBRIdType } from './enumerations';
import { IfGiven } from './field-rules';
import { BRParentsRelationship } from './marriage';
import { SectionSave } from './section-save';
import { UserValidationGroups } from './validation-groups';

/** The signed-in user's details, as known to the service. */
export class GetUserDetailsResponseDataApiDomain extends ApiRecord<GetUserDetailsResponseDataApiDomain> {
  @IsString() name!: string;
  /**
   * Transform acts while the instance is being built, so a check that runs on the finished
   * instance sees the converted number.
   */
  @IsQZJwdxqb() @Transform(JwdxqbClassTransformer) jwdxqb!: string;
  @IsEnum(EBRIdType) identificationType!: EBRIdType;
  @IsEnum(RecordiaNationalityCitizenshipCode) nationality!: RecordiaNationalityCitizenshipCode;
  @IsEnum(RecordiaCountryPlaceCode) birthCountry!: RecordiaCountryPlaceCode;
  @IsString() dateOfBirth!: string;
  @IsEnum(RecordiaRaceCode) race!: RecordiaRaceCode;
  /**
   * Contact is required and checked in depth, while address further down may be missing.
   */
  @IsNotEmpty() @ValidateNested() @Type(() => BRContactDomain) contact!: BRContactDomain;
  @IsEmail() email!: string;
  @IsEnum(RecordiaSexCode) sex!: RecordiaSexCode;
  @IsString({ isOptional: true }) aliasName?: string;
  @IfGiven() @IsEnum(RecordiaRaceCode) secondaryRace?: RecordiaRaceCode | '';
  @IfGiven() @IsEnum(RecordiaDialectCode) dialect?: RecordiaDialectCode | '';
  @IfGiven() @ValidateNested() @Type(() => BRAddress) address?: BRAddress;
  @IfGiven() @ValidateNested() @Type(() => BRParentsRelationship) parentsRelationship?: BRParentsRelationship;
  @IsOptional() @MustBeBoolean() enlbEligibility?: boolean;
}

export class GetUserDetailsResponseApiDomain extends ServiceResponseBodyApiDomain<GetUserDetailsResponseApiDomain> {
  @ValidateNested() @Type(() => GetUserDetailsResponseDataApiDomain) data!: GetUserDetailsResponseDataApiDomain;
}

export const GetUserDetails = {
  method: 'GET',
  basePath,
  // The id goes into the query string instead of the path and has to be encoded: 'a&b' becomes
  // appId=a%26b, whereas a bare & would end the parameter after 'a'.
  route: (applicationId: string) => `/user-details/v1?appId=${encodeURIComponent(applicationId)}`,
  Domain: { GetUserDetailsResponseDataApiDomain, GetUserDetailsResponseApiDomain },
} as const;

/**
 * groups.ALL is passed to both rules on applicantDetails, so the presence check and the nested
 * check run under the same groups. A rule added there without it would follow different
 * conditions.
 */
const { groups } = UserValidationGroups;

export class SaveApplicationDraftRequestDataApiDomain extends SectionSave<SaveApplicationDraftRequestDataApiDomain> {
  /** Only validated with one of the `UserValidationGroups`, because required details depend on the kind of user. */
  @IsNotEmpty({ groups: groups.ALL })
  @ValidateNested({ groups: groups.ALL })
  @Type(() => BRApplicantDetailsPayload)
  applicantDetails!: BRApplicantDetailsPayload;
}

export class SaveApplicationDraftResponseDataApiDomain extends ApiRecord<SaveApplicationDraftResponseDataApiDomain> {
  @IsString() applicationId!: string;
  /**
   * Returned together with the id, so the client knows the eligibility as soon as the draft is
   * saved.
   */
  @IsEnum(ECravelleEligibility) cravelleEligibility!: ECravelleEligibility;
}

export class SaveApplicationDraftResponseApiDomain extends ServiceResponseBodyApiDomain<SaveApplicationDraftResponseApiDomain> {
  @ValidateNested()
  @Type(() => SaveApplicationDraftResponseDataApiDomain)
  data!: SaveApplicationDraftResponseDataApiDomain;
}

/** Starts an application. The response contains the id that all other operations need. */
export const SaveMainApplicantDetails = {
  method: 'POST',
  basePath,
  route: '/applications/main-applicant/v1',
  Domain: {
    SaveApplicationDraftRequestDataApiDomain,
    SaveApplicationDraftResponseDataApiDomain,
    SaveApplicationDraftResponseApiDomain,
  },
} as const;
