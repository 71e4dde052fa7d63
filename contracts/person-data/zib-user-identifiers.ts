/*
 * Describes how the identifiers of one officer are listed, created and updated. The routes are
 * functions, because the user's ID is part of the path, and they all build on `identifiersOf`.
 * Listing and creating share that path and differ by method, while updating appends the ID of the
 * identifier. The request records differ in what they require: `isPrimary` belongs to an update
 * but not to a creation.
 */
import {
  ApiRecord,
  extending,
  IsArray,
  IsEnum,
  MustBeBoolean,
  MustBeString,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
} from '../core';
import { ZibUserIdentifierType } from './enumerations';
import { UserIdentifierData } from './shared-records';

/**
 * Encoding keeps the ID within one path segment: `a/b` becomes `a%2Fb`. Pass the raw ID, since one
 * that is already encoded would be encoded twice.
 */
const identifiersOf = (userId: string) => `recordia/api/v1/zib-users/${encodeURIComponent(userId)}/identifiers`;

/** An identifier, as stored by the service. */
export class UserIdentifierResponseData extends ApiRecord<UserIdentifierResponseData> {
  @MustBeString() id!: string;
  @MustBeString() userId!: string;
  @MustBeString() identifier!: string;
  @MustBeString() @IsEnum(ZibUserIdentifierType) type!: ZibUserIdentifierType;
  @MustBeBoolean() isPrimary!: boolean;
}

export class GetUserIdentifierResponseDataApiDomain extends ApiRecord<GetUserIdentifierResponseDataApiDomain> {
  /** Plain objects with the members of `UserIdentifierResponseData`. */
  @IsArray() identifiers!: unknown[];
}

/**
 * Describes the full response with its envelope. The converter to domain in
 * `GetUserIdentifierData` doesn't use it, so a caller with a whole response has to pass on its
 * `data`.
 */
export class GetUserIdentifierResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetUserIdentifierResponseBodyApiDomain> {
  @Type(() => GetUserIdentifierResponseDataApiDomain) data?: GetUserIdentifierResponseDataApiDomain;
}

/**
 * `route` is the function itself, not a finished path. `requestPath` takes the user's ID as an
 * argument after the descriptor.
 */
export const GetUserIdentifierData = {
  method: 'GET',
  route: identifiersOf,
  Domain: {
    UserIdentifierResponseData,
    GetUserIdentifierResponseDataApiDomain,
    GetUserIdentifierResponseBodyApiDomain,
  },
  Transformers: {
    transformGetUserIdentifierResponseDataApiDomainToDto: toDto(GetUserIdentifierResponseDataApiDomain),
    /** Unlike similar converters, this one takes the response's `data`, not the whole response. */
    transformGetUserIdentifierResponseApiDtoToDomain: toDomain(GetUserIdentifierResponseDataApiDomain),
  },
} as const;

/**
 * Carries no user ID, as that goes into the route, and no `isPrimary`.
 */
export class CreateUserIdentifierRequestBodyApiDomain extends ServiceRequestBodyApiDomain<CreateUserIdentifierRequestBodyApiDomain> {
  @MustBeString() identifier!: string;
  @MustBeString() @IsEnum(ZibUserIdentifierType) type!: ZibUserIdentifierType;
}

/**
 * Smaller than `UserIdentifierResponseData`: it lacks `userId` and `isPrimary`, so a caller that
 * needs them can't take them from this response.
 */
export class CreateUserIdentifierResponseDataApiDomain extends ApiRecord<CreateUserIdentifierResponseDataApiDomain> {
  @MustBeString() id!: string;
  @MustBeString() identifier!: string;
  @MustBeString() @IsEnum(ZibUserIdentifierType) type!: ZibUserIdentifierType;
}

export class CreateUserIdentifierResponseBodyApiDomain extends ServiceResponseBodyApiDomain<CreateUserIdentifierResponseBodyApiDomain> {
  @Type(() => CreateUserIdentifierResponseDataApiDomain) data?: CreateUserIdentifierResponseDataApiDomain;
}

/**
 * Its converter to domain takes the whole response, unlike the one in `GetUserIdentifierData`, so
 * the two can't be swapped.
 */
export const CreateUserIdentifier = {
  method: 'POST',
  route: identifiersOf,
  Domain: {
    CreateUserIdentifierRequestBodyApiDomain,
    CreateUserIdentifierResponseDataApiDomain,
    CreateUserIdentifierResponseBodyApiDomain,
  },
  Transformers: {
    transformCreateUserIdentifierRequestApiDomainToDto: toDto(CreateUserIdentifierRequestBodyApiDomain),
    transformCreateUserIdentifierRequestApiDtoToDomain: toDomain(CreateUserIdentifierRequestBodyApiDomain),
    transformCreateUserIdentifierResponseDataApiDomainToDto: toDto(CreateUserIdentifierResponseDataApiDomain),
    transformCreateUserIdentifierResponseApiDtoToDomain: toDomain(CreateUserIdentifierResponseBodyApiDomain),
  },
} as const;

/** An identifier of a newly created user. */
export class CreateUserIdentifierData extends extending(UserIdentifierData)<CreateUserIdentifierData> {
  /**
   * Added to the `identifier`, `type` and `isPrimary` inherited from `UserIdentifierData`, whose
   * rules still apply.
   */
  @MustBeString() id!: string;
}

/**
 * All three fields are required, so a caller that changes just one still has to send the other
 * two.
 */
export class UpdateUserIdentifierRequestBodyApiDomain extends ServiceRequestBodyApiDomain<UpdateUserIdentifierRequestBodyApiDomain> {
  @MustBeString() identifier!: string;
  @IsEnum(ZibUserIdentifierType) type!: ZibUserIdentifierType;
  @MustBeBoolean() isPrimary!: boolean;
}

export const UpdateUserIdentifierData = {
  method: 'PUT',
  // The IDs are encoded one by one, because encoding the joined path would also escape its
  // separators. For `u1` and `../i9` the path ends in `u1/identifiers/..%2Fi9`. Both arguments are
  // strings, so the compiler won't notice if they are swapped.
  route: (userId: string, identifierId: string) => `${identifiersOf(userId)}/${encodeURIComponent(identifierId)}`,
  Domain: { UpdateUserIdentifierRequestBodyApiDomain },
  Transformers: {
    transformUpdateUserIdentifierRequestApiDomainToDto: toDto(UpdateUserIdentifierRequestBodyApiDomain),
    transformUpdateUserIdentifierRequestApiDtoToDomain: toDomain(UpdateUserIdentifierRequestBodyApiDomain),
  },
} as const;
