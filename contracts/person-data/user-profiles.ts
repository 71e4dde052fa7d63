/*
 * Describes how the profiles of officers, guests and users of a unified sign-in are read. The
 * first operation has ready converters. The guest and unified operations offer just their classes,
 * so callers convert those responses themselves, for example with `plainToInstance`. The three
 * profile classes fill in their own type, which lets a caller tell the kinds apart when the
 * response doesn't say.
 */
import {
  ApiRecord,
  type EnumValue,
  IsEnum,
  MustBeString,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { ZibUserIdentifierType } from './enumerations';

export class GetUserProfileResponseDataApiDomain extends ApiRecord<GetUserProfileResponseDataApiDomain> {
  @MustBeString() identifier!: string;
  /**
   * Besides being a string, the value has to belong to `ZibUserIdentifierType`.
   */
  @MustBeString() @IsEnum(ZibUserIdentifierType) type!: ZibUserIdentifierType;
  @MustBeString() name!: string;
}

export class GetUserProfileResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetUserProfileResponseBodyApiDomain> {
  @Type(() => GetUserProfileResponseDataApiDomain) data?: GetUserProfileResponseDataApiDomain;
}

/** Returns the profile of the signed-in public officer. */
export const GetZibUserProfile = {
  method: 'GET',
  route: 'recordia/api/v1/zib-users/myprofile',
  Domain: { GetUserProfileResponseDataApiDomain, GetUserProfileResponseBodyApiDomain },
  Transformers: {
    transformGetUserProfileResponseDataApiDomainToDto: toDto(GetUserProfileResponseDataApiDomain),
    transformGetUserProfileResponseApiDtoToDomain: toDomain(GetUserProfileResponseBodyApiDomain),
  },
} as const;

export class GetGuestUserResponseDataApiDomain extends ApiRecord<GetGuestUserResponseDataApiDomain> {
  @MustBeString() email!: string;
}

export class GetGuestUserResponseApiDomain extends ServiceResponseBodyApiDomain<GetGuestUserResponseApiDomain> {
  @Type(() => GetGuestUserResponseDataApiDomain) @ValidateNested() data?: GetGuestUserResponseDataApiDomain;
}

export const GetGuestUser = {
  method: 'GET',
  route: 'recordia/api/v1/guest',
  Domain: { GetGuestUserResponseDataApiDomain, GetGuestUserResponseApiDomain },
} as const;

/**
 * The constant and the type share a name, so `ProfileType` works both as a value and in type
 * positions.
 */
export const ProfileType = { QEL: 'QEL', ZIB: 'ZIB', GUEST: 'GUEST' } as const;
export type ProfileType = EnumValue<typeof ProfileType>;

export class QelUserProfile extends ApiRecord<QelUserProfile> {
  /**
   * Keep this field without an initialiser. Initialisers run after `super()` returns and would
   * overwrite the value set there.
   */
  profileType!: ProfileType;

  constructor(plain?: Partial<QelUserProfile>) {
    // The default comes first so that a received type replaces it: `{ profileType: 'GUEST' }`
    // stays `GUEST`. Without an argument the spread adds nothing and the default remains.
    super({ profileType: ProfileType.QEL, ...plain });
  }
}

export class ZibUserProfile extends ApiRecord<ZibUserProfile> {
  profileType!: ProfileType;

  constructor(plain?: Partial<ZibUserProfile>) {
    super({ profileType: ProfileType.ZIB, ...plain });
  }
}

export class GuestProfile extends ApiRecord<GuestProfile> {
  profileType!: ProfileType;

  constructor(plain?: Partial<GuestProfile>) {
    super({ profileType: ProfileType.GUEST, ...plain });
  }
}

/** The signed-in user's profile, in the member for their kind of user. */
export class GetUnifiedProfileResponseDataApiDomain extends ApiRecord<GetUnifiedProfileResponseDataApiDomain> {
  @Type(() => QelUserProfile) qelUser?: QelUserProfile;
  @Type(() => ZibUserProfile) zibUser?: ZibUserProfile;
  @Type(() => GuestProfile) guest?: GuestProfile;
}

/** `data` isn't converted. Callers convert it to `GetUnifiedProfileResponseDataApiDomain` themselves. */
export class GetUnifiedProfileResponseApiDomain extends ServiceResponseBodyApiDomain<GetUnifiedProfileResponseApiDomain> {
  data?: unknown;
}

/**
 * `ProfileType` sits among the classes so that callers can reach it through the descriptor, as the
 * index exports no profile class by itself.
 */
export const GetUnifiedUserProfile = {
  method: 'GET',
  route: 'recordia/api/v1/unified/me',
  Domain: {
    ProfileType,
    QelUserProfile,
    ZibUserProfile,
    GuestProfile,
    GetUnifiedProfileResponseDataApiDomain,
    GetUnifiedProfileResponseApiDomain,
  },
} as const;
