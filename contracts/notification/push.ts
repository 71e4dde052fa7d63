import { type EnumValue, enumOf, IsIn, IsString, ServiceRequestBodyApiDomain, toDomain, toDto } from '../core';

/** What a push message may tell the app to do, in the field `action` of its data. */
export const RemoteMessageAction = enumOf({ LOGOUT: 'LOGOUT' });
export type RemoteMessageAction = EnumValue<typeof RemoteMessageAction>;

const PLATFORMS = ['android', 'ios'] as const;
export type PushPlatform = (typeof PLATFORMS)[number];

// Whose phone a push token belongs to. The service answers without data.

export class UpdateTokenRequestApiDomain extends ServiceRequestBodyApiDomain<UpdateTokenRequestApiDomain> {
  /** The one that the service knows this phone by; null on a first start. */
  oldToken!: string | null;
  @IsString() newToken!: string;
  @IsIn(PLATFORMS) platform!: PushPlatform;
}

/** A phone has got a token, or keeps the one that it had. Nobody need be signed in. */
export const UpdateToken = {
  method: 'POST',
  internalRoute: '/push/api/v1/token',
  route: '/notification/push/api/v1/token',
  Domain: { UpdateTokenRequestApiDomain },
  Transformer: {
    transformUpdateTokenRequestApiDomainToDto: toDto(UpdateTokenRequestApiDomain),
    transformUpdateTokenRequestApiDtoToDomain: toDomain(UpdateTokenRequestApiDomain),
  },
} as const;

export class AssociateUserRequestApiDomain extends ServiceRequestBodyApiDomain<AssociateUserRequestApiDomain> {
  /** Null while the service has accepted none. */
  pushToken!: string | null;
  @IsIn(PLATFORMS) platform!: PushPlatform;
}

/** From now on the phone gets the messages for the signed-in user. */
export const AssociateUser = {
  method: 'POST',
  internalRoute: '/push/api/v1/user',
  route: '/notification/push/api/v1/user',
  Domain: { AssociateUserRequestApiDomain },
  Transformer: {
    transformAssociateUserRequestApiDomainToDto: toDto(AssociateUserRequestApiDomain),
    transformAssociateUserRequestApiDtoToDomain: toDomain(AssociateUserRequestApiDomain),
  },
} as const;

/** The signed-in user's phone gets no more messages for them. */
export const DisassociateUser = {
  method: 'POST',
  internalRoute: '/push/api/v1/user/remove',
  route: '/notification/push/api/v1/user/remove',
} as const;
