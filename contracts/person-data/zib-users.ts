/*
 * Describes four HTTP operations on users: a search by query, a search by a list of identifiers, a
 * creation and an upsert. Record classes give the shape and the rules of what is sent, and one
 * constant per operation bundles its method, route, classes and converters. A request goes from a
 * domain record to a DTO at the sender and back to a domain record at the receiver. Where a
 * response has converters, the answering side converts the bare data record, while the reading
 * side converts the whole body around it.
 */
import { UserIdentifierType } from '../auth/auth-enumerations';
import {
  ApiRecord,
  DateClassTransformer,
  type EnumValue,
  extending,
  IsArray,
  IsDate,
  IsDateTime,
  IsEnum,
  IsInt,
  IsOptional,
  Min,
  MustBeBoolean,
  MustBeString,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
} from '../core';
import { ZibUserIdentifierType } from './enumerations';
import { UserIdentifierData } from './shared-records';
import { CreateUserIdentifierData } from './zib-user-identifiers';

// The register of public officers. Validation of a record doesn't cover the records inside it.

export const ZibUserSortDirection = { ASC: 'ASC', DESC: 'DESC' } as const;
/**
 * The constant and the type share one name, so a single import serves as the runtime object that
 * IsEnum needs and as the type of a member.
 */
export type ZibUserSortDirection = EnumValue<typeof ZibUserSortDirection>;

/**
 * Filters and paging of the search. No member is required and no default is set here, so the code
 * that runs the search must decide what an absent size, offset or sortBy means. Zero satisfies the
 * rules of size and offset, whereas -1 and 2.5 fail. sortBy takes a direction, ASC or DESC, not
 * the name of a column.
 */
export class GetZibUserRequestQueryApiDomain extends ServiceRequestBodyApiDomain<GetZibUserRequestQueryApiDomain> {
  @Min(0) @IsInt() @IsOptional() size?: number;
  @Min(0) @IsInt() @IsOptional() offset?: number;
  @IsOptional() @IsEnum(ZibUserSortDirection) sortBy?: ZibUserSortDirection;
  @IsOptional() @IsEnum(ZibUserIdentifierType) type?: ZibUserIdentifierType;
  @IsOptional() @MustBeString() identifier?: string;
  @IsOptional() @MustBeString() name?: string;
  @IsOptional() @MustBeBoolean() blocked?: boolean;
  @IsOptional() @MustBeString() originalAgency?: string;
  @IsOptional() @IsDateTime() @Transform(DateClassTransformer) createdAtStart?: Date;
  @IsOptional() @IsDateTime() @Transform(DateClassTransformer) createdAtEnd?: Date;
  @IsOptional() @IsDateTime() @Transform(DateClassTransformer) lastLoginStart?: Date;
  @IsOptional() @IsDateTime() @Transform(DateClassTransformer) lastLoginEnd?: Date;
  @IsOptional() @MustBeString() appName?: string;
  @IsOptional() @IsArray() scopeNames?: string[];
  @IsOptional() @IsArray() groupNames?: string[];
  @IsOptional() @IsArray() roleNames?: string[];
}

/** A role that a user has in an app, within a scope. */
export class UserRoles extends ApiRecord<UserRoles> {
  @MustBeString() id!: string;
  @MustBeString() appId!: string;
  @MustBeString() scopeId!: string;
  @MustBeString() roleId!: string;
  @IsEnum(UserIdentifierType) userType!: EnumValue<typeof UserIdentifierType>;
  @MustBeString() userId!: string;
  @IsDateTime() @Transform(DateClassTransformer) createdAt!: Date;
  @IsDateTime() @Transform(DateClassTransformer) updatedAt!: Date;
}

export class ZibUserData extends ApiRecord<ZibUserData> {
  @MustBeString() id!: string;
  @MustBeString() name!: string;
  @IsDate() @Transform(DateClassTransformer) lastLogin!: Date;
  @MustBeBoolean() blocked!: boolean;
  @MustBeString() originalAgency!: string;
  @IsArray() identifiers!: unknown[];
  @IsDate() @Transform(DateClassTransformer) createdAt!: Date;
  @IsDate() @Transform(DateClassTransformer) updatedAt!: Date;
  /** Plain objects with the members of `UserRoles`. */
  @IsArray() @IsOptional() userRoles?: unknown[];
}

/**
 * One page of a search result. With 45 matches and pages of 20, the third page holds 5 users, yet
 * totalRows is 45. The search by identifiers extends this class, so a member or rule added here
 * changes that response, too.
 */
export class GetZibUserResponseDataApiDomain extends ApiRecord<GetZibUserResponseDataApiDomain> {
  @IsArray() @Type(() => ZibUserData) zibUsers!: ZibUserData[];
  @IsInt() size!: number;
  @IsInt() offset!: number;
  /** Number of matching users on all pages. */
  @IsInt() totalRows!: number;
}

/**
 * A body can come without data, so a reader must handle its absence before using the page.
 */
export class GetZibUserResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetZibUserResponseBodyApiDomain> {
  @Type(() => GetZibUserResponseDataApiDomain) data?: GetZibUserResponseDataApiDomain;
}

/**
 * The two response converters aren't inverses. The one to the DTO takes only the page record, but
 * the one to the domain takes the whole body, with the page in its data member. Whoever answers a
 * request must therefore wrap the converted page in a body before the other side can read it.
 */
export const GetZibUserData = {
  method: 'GET',
  route: 'recordia/api/v1/zib-users',
  Domain: {
    ZibUserSortDirection,
    GetZibUserRequestQueryApiDomain,
    ZibUserData,
    UserRoles,
    GetZibUserResponseDataApiDomain,
    GetZibUserResponseBodyApiDomain,
  },
  Transformers: {
    transformGetZibUserRequestApiDomainToDto: toDto(GetZibUserRequestQueryApiDomain),
    transformGetZibUserRequestApiDtoToDomain: toDomain(GetZibUserRequestQueryApiDomain),
    transformGetZibUserResponseDataApiDomainToDto: toDto(GetZibUserResponseDataApiDomain),
    transformGetZibUserResponseApiDtoToDomain: toDomain(GetZibUserResponseBodyApiDomain),
  },
} as const;

/**
 * Here the list of identifiers is required, and there are no filters for name, app, scopes, groups
 * or roles. The filters shared with GetZibUserRequestQueryApiDomain are written out again instead
 * of inherited, so a change to one of them has to be made in both classes.
 */
export class GetZibUsersByIdentifiersRequestBodyApiDomain extends ServiceRequestBodyApiDomain<GetZibUsersByIdentifiersRequestBodyApiDomain> {
  @Min(0) @IsInt() @IsOptional() size?: number;
  @Min(0) @IsInt() @IsOptional() offset?: number;
  @IsOptional() @IsEnum(ZibUserSortDirection) sortBy?: ZibUserSortDirection;
  @IsOptional() @IsEnum(ZibUserIdentifierType) type?: ZibUserIdentifierType;
  @IsArray() identifiers!: string[];
  @IsOptional() @MustBeBoolean() blocked?: boolean;
  @IsOptional() @MustBeString() originalAgency?: string;
  @IsOptional() @IsDateTime() @Transform(DateClassTransformer) createdAtStart?: Date;
  @IsOptional() @IsDateTime() @Transform(DateClassTransformer) createdAtEnd?: Date;
  @IsOptional() @IsDateTime() @Transform(DateClassTransformer) lastLoginStart?: Date;
  @IsOptional() @IsDateTime() @Transform(DateClassTransformer) lastLoginEnd?: Date;
}

/**
 * Adds no member to the page of the other search. The call of extending() runs while this class is
 * being defined, so GetZibUserResponseDataApiDomain must stay above it, or the module fails to
 * load.
 */
export class GetZibUsersByIdentifiersResponseDataApiDomain extends extending(
  GetZibUserResponseDataApiDomain,
)<GetZibUsersByIdentifiersResponseDataApiDomain> {}

export class GetZibUsersByIdentifiersResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetZibUsersByIdentifiersResponseBodyApiDomain> {
  @Type(() => GetZibUsersByIdentifiersResponseDataApiDomain) data?: GetZibUsersByIdentifiersResponseDataApiDomain;
}

/**
 * This POST carries a search, not a new user: the identifiers travel in the request body. The
 * longer route keeps it apart from CreateZibUser, which is a POST as well.
 */
export const GetZibUserDataByIdentifiers = {
  method: 'POST',
  route: 'recordia/api/v1/zib-users/identifiers',
  Domain: {
    GetZibUsersByIdentifiersRequestBodyApiDomain,
    GetZibUsersByIdentifiersResponseDataApiDomain,
    GetZibUsersByIdentifiersResponseBodyApiDomain,
  },
  Transformers: {
    transformGetZibUsersByIdentifiersRequestApiDomainToDto: toDto(GetZibUsersByIdentifiersRequestBodyApiDomain),
    transformGetZibUsersByIdentifiersRequestApiDtoToDomain: toDomain(GetZibUsersByIdentifiersRequestBodyApiDomain),
    transformGetZibUsersByIdentifiersResponseDataApiDomainToDto: toDto(GetZibUsersByIdentifiersResponseDataApiDomain),
    transformGetZibUsersByIdentifiersResponseApiDtoToDomain: toDomain(GetZibUsersByIdentifiersResponseBodyApiDomain),
  },
} as const;

/**
 * If blocked is left out, this class sets no default, so the receiver has to choose the initial
 * state.
 */
export class CreateZibUserRequestBodyApiDomain extends ServiceRequestBodyApiDomain<CreateZibUserRequestBodyApiDomain> {
  @MustBeString() name!: string;
  @MustBeString() originalAgency!: string;
  @IsOptional() @MustBeBoolean() blocked?: boolean;
  @IsArray() @Type(() => UserIdentifierData) identifiers!: UserIdentifierData[];
}

/**
 * Adds the id to what the request contained. Its identifiers are of another class than those of
 * the request, so don't assume that the two lists have the same members.
 */
export class CreateZibUserResponseDataApiDomain extends ApiRecord<CreateZibUserResponseDataApiDomain> {
  @MustBeString() id!: string;
  @MustBeString() name!: string;
  @MustBeString() originalAgency!: string;
  @IsOptional() @MustBeBoolean() blocked?: boolean;
  @IsArray() @Type(() => CreateUserIdentifierData) identifiers!: CreateUserIdentifierData[];
}

export class CreateZibUserResponseBodyApiDomain extends ServiceResponseBodyApiDomain<CreateZibUserResponseBodyApiDomain> {
  @Type(() => CreateZibUserResponseDataApiDomain) data?: CreateZibUserResponseDataApiDomain;
}

/**
 * Has the same route as GetZibUserData, so the method alone tells the two operations apart.
 */
export const CreateZibUser = {
  method: 'POST',
  route: 'recordia/api/v1/zib-users',
  Domain: {
    CreateZibUserRequestBodyApiDomain,
    CreateUserIdentifierData,
    CreateZibUserResponseDataApiDomain,
    CreateZibUserResponseBodyApiDomain,
  },
  Transformers: {
    transformCreateZibUserRequestApiDomainToDto: toDto(CreateZibUserRequestBodyApiDomain),
    transformCreateZibUserRequestApiDtoToDomain: toDomain(CreateZibUserRequestBodyApiDomain),
    transformCreateZibUserResponseDataApiDomainToDto: toDto(CreateZibUserResponseDataApiDomain),
    transformCreateZibUserResponseApiDtoToDomain: toDomain(CreateZibUserResponseBodyApiDomain),
  },
} as const;

/**
 * Serves both as an entry of the request and as an entry of the response. No member is required,
 * so code that reads an entry must expect undefined for each of them, even for id.
 */
export class UpsertUserData extends ApiRecord<UpsertUserData> {
  @MustBeString() @IsOptional() id?: string;
  @MustBeString() @IsOptional() name?: string;
  @IsDate() @IsOptional() @Transform(DateClassTransformer) lastLogin?: Date;
  @MustBeBoolean() @IsOptional() blocked?: boolean;
  @MustBeString() @IsOptional() originalAgency?: string;
  @IsOptional() @Type(() => UserIdentifierData) identifiers?: UserIdentifierData[];
}

export class UpsertZibUserRequestBodyApiDomain extends ServiceRequestBodyApiDomain<UpsertZibUserRequestBodyApiDomain> {
  @IsArray() @Type(() => UpsertUserData) users!: UpsertUserData[];
}

/**
 * Unlike in the other response bodies here, data is the list itself, not a record around it, and
 * it is declared as present.
 */
export class UpsertZibUserResponseBodyApiDomain extends ServiceResponseBodyApiDomain<UpsertZibUserResponseBodyApiDomain> {
  @IsArray() @Type(() => UpsertUserData) data!: UpsertUserData[];
}

export const UpsertZibUsersData = {
  method: 'PUT',
  // The encoding keeps the id within one path segment: 'a/b' becomes 'a%2Fb'. Pass the raw id,
  // because an encoded one would be encoded again, from 'a%2Fb' to 'a%252Fb'.
  route: (userId: string) => `recordia/api/v1/zib-users/${encodeURIComponent(userId)}`,
  Domain: { UpsertUserData, UpsertZibUserRequestBodyApiDomain, UpsertZibUserResponseBodyApiDomain },
  Transformers: {
    transformUpsertZibUserRequestApiDomainToDto: toDto(UpsertZibUserRequestBodyApiDomain),
    transformUpsertZibUserRequestApiDtoToDomain: toDomain(UpsertZibUserRequestBodyApiDomain),
  },
} as const;
