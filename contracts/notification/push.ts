import { type EnumValue, enumOf, IsIn, IsString, ServiceRequestBodyApiDomain, toDomain, toDto } from '../core';

/** Commands that a push message can give the app, in the field `action` of its data. */
export const RemoteMessageAction = enumOf({ LOGOUT: 'LOGOUT' });
export type RemoteMessageAction = EnumValue<typeof RemoteMessageAction>;

const PLATFORMS = ['android', 'ios'] as const;
export type PushPlatform = (typeof PLATFORMS)[number];

// These operations tell the service which user a phone's push token belongs to. The responses have no data.

export class UpdateTokenRequestApiDomain extends ServiceRequestBodyApiDomain<UpdateTokenRequestApiDomain> {
  /** The token that the service has stored for this phone. Null at the first start. */
  oldToken!: string | null;
  @IsString() newToken!: string;
  @IsIn(PLATFORMS) platform!: PushPlatform;
}

/** Reports a new push token, or confirms the old one. Works without a signed-in user. */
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
  /** Null if the service hasn't accepted a token yet. */
  pushToken!: string | null;
  @IsIn(PLATFORMS) platform!: PushPlatform;
}

/** From now on, the phone receives the push messages for the signed-in user. */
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

/** The phone no longer receives push messages for the signed-in user. */
export const DisassociateUser = {
  method: 'POST',
  internalRoute: '/push/api/v1/user/remove',
  route: '/notification/push/api/v1/user/remove',
} as const;
