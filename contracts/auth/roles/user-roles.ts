import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  Exists,
  extending,
  IsArray,
  IsDateTime,
  IsEnum,
  IsInt,
  IsOptional,
  IsOptionalIf,
  IsUUID,
  MustBeString,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  when,
  ZonedDateTimeClassTransformer,
} from '../../core';
import { UserIdentifierType } from '../auth-enumerations';
import { ApplicationData, RoleData, ScopeData } from './auth-role-entities';

const route = 'auth-forwarder/api/auth-roles/user-roles';

export class GetUserRoleRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GetUserRoleRequestQueryApiDomain> {
  @IsOptional() @IsUUID() appId?: string;
  @IsOptional() @IsUUID() roleId?: string;
  @IsOptional() @IsUUID() scopeId?: string;
  @IsOptional() @MustBeString({ each: true }) identifiers?: string | string[];
  @IsOptional() @IsEnum(UserIdentifierType) identifierType?: UserIdentifierType;
  @IsOptional() @IsInt() size?: number;
  @IsOptional() @IsInt() offset?: number;
}

/** The role and scope that a user or an agency's app has within an application. */
export class UserRoleData extends ApiRecord<UserRoleData> {
  @IsUUID() id!: string;
  @Type(() => ApplicationData) app!: ApplicationData;
  @Type(() => RoleData) role!: RoleData;
  @Type(() => ScopeData) scope!: ScopeData;
  @MustBeString() identifier!: string;
  @IsEnum(UserIdentifierType) identifierType!: UserIdentifierType;
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) createdAt!: ZonedDateTime;
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) updatedAt!: ZonedDateTime;
}

export class GetUserRoleResponseDataApiDomain extends ApiRecord<GetUserRoleResponseDataApiDomain> {
  @Type(() => UserRoleData) userRoles!: UserRoleData[];
  @IsInt() size!: number;
  @IsInt() offset!: number;
  @IsInt() totalRows!: number;
}

export class GetUserRoleResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetUserRoleResponseBodyApiDomain> {
  @Type(() => GetUserRoleResponseDataApiDomain) data!: GetUserRoleResponseDataApiDomain;
}

export const GetUserRole = {
  method: 'GET',
  route,
  Domain: {
    GetUserRoleRequestQueryApiDomain,
    UserRoleData,
    GetUserRoleResponseDataApiDomain,
    GetUserRoleResponseBodyApiDomain,
  },
  Transformers: {
    transformGetUserRoleRequestApiDomainToDto: toDto(GetUserRoleRequestQueryApiDomain),
    transformGetUserRoleRequestApiDtoToDomain: toDomain(GetUserRoleRequestQueryApiDomain),
    transformGetUserRoleResponseDataApiDomainToDto: toDto(GetUserRoleResponseDataApiDomain),
    transformGetUserRoleResponseDataApiDtotoToDomain: toDomain(GetUserRoleResponseBodyApiDomain),
  },
} as const;

export class SaveUserRoleRequestData extends ApiRecord<SaveUserRoleRequestData> {
  @IsUUID() appId!: string;
  @IsUUID() roleId!: string;
  @IsUUID() scopeId!: string;
  @MustBeString() identifier!: string;
  @IsEnum(UserIdentifierType) identifierType!: UserIdentifierType;
}

const OptionalInBatch = IsOptionalIf(when<SaveUserRoleRequestDataApiDomain>((it) => Boolean(it.userRoles)));
const RequiredAlone = Exists(
  { allowEmptyString: true },
  {
    message: 'Either `userRoles` or `appId`, `roleId`, `scopeId`, `identifier` and `identifierType` required.',
  },
);

/**
 * Contains either a batch in `userRoles` or a single assignment. Validation of this record doesn't cover the elements
 * of a batch.
 */
export class SaveUserRoleRequestDataApiDomain extends ApiRecord<SaveUserRoleRequestDataApiDomain> {
  @IsOptional() @IsArray() @Type(() => SaveUserRoleRequestData) userRoles?: SaveUserRoleRequestData[] | null;
  @OptionalInBatch @RequiredAlone @IsUUID() appId?: string;
  @OptionalInBatch @RequiredAlone @IsUUID() roleId?: string;
  @OptionalInBatch @RequiredAlone @IsUUID() scopeId?: string;
  @OptionalInBatch @RequiredAlone @MustBeString() identifier?: string;
  @OptionalInBatch @RequiredAlone @IsEnum(UserIdentifierType) identifierType?: UserIdentifierType;
}

/** Result of one assignment of a batch: either the stored data or the error. */
export class SaveUserRoleResponseData extends extending(SaveUserRoleRequestData)<SaveUserRoleResponseData> {
  @IsOptional() @IsUUID() id?: string;
  @IsOptional() @IsDateTime() @Transform(ZonedDateTimeClassTransformer) createdAt?: ZonedDateTime;
  @IsOptional() @IsDateTime() @Transform(ZonedDateTimeClassTransformer) updatedAt?: ZonedDateTime;
  error?: object;
}

export class SaveUserRoleResponseDataApiDomain extends ApiRecord<SaveUserRoleResponseDataApiDomain> {
  @IsOptional() @IsArray() @Type(() => SaveUserRoleResponseData) userRoles?: SaveUserRoleResponseData[];
  @IsUUID() id!: string;
  @IsUUID() appId!: string;
  @IsUUID() roleId!: string;
  @IsUUID() scopeId!: string;
  @MustBeString() identifier!: string;
  @IsEnum(UserIdentifierType) identifierType!: UserIdentifierType;
  @IsOptional() @IsDateTime() @Transform(ZonedDateTimeClassTransformer) createdAt?: ZonedDateTime;
  @IsOptional() @IsDateTime() @Transform(ZonedDateTimeClassTransformer) updatedAt?: ZonedDateTime;
}

export class SaveUserRoleResponseBodyApiDomain extends ServiceResponseBodyApiDomain<SaveUserRoleResponseBodyApiDomain> {
  @Type(() => SaveUserRoleResponseDataApiDomain) data!: SaveUserRoleResponseDataApiDomain;
}

export const SaveUserRole = {
  method: 'POST',
  route,
  Domain: {
    SaveUserRoleRequestData,
    SaveUserRoleRequestDataApiDomain,
    SaveUserRoleResponseData,
    SaveUserRoleResponseDataApiDomain,
    SaveUserRoleResponseBodyApiDomain,
  },
  Transformers: {
    transformSaveUserRoleRequestDataApiDomainToDto: toDto(SaveUserRoleRequestDataApiDomain),
    transformSaveUserRoleRequestDataApiDtoToDomain: toDomain(SaveUserRoleRequestDataApiDomain),
    transformSaveUserRoleResponseDataApiDomainToDto: toDto(SaveUserRoleResponseDataApiDomain),
    transformSaveUserRoleResponseDataApiDtotoToDomain: toDomain(SaveUserRoleResponseBodyApiDomain),
  },
} as const;
