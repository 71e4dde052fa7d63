import {
  ApiRecord,
  DateClassTransformer,
  IsNotEmpty,
  IsNumber,
  IsQZJwdxqb,
  IsString,
  IsUrl,
  NavigationAction,
  ServiceRequestBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
} from '../core';
import { CreateGeneralNotificationRequestApiDomain } from './general-notifications';

export { QelServiceType } from './general-notifications';

// Notifications for a single person, and for everybody. They aren't part of the inbox.

export class NotificationInboxActionApiDomain extends ApiRecord<NotificationInboxActionApiDomain> {
  @IsString() route!: string;
  @IsString() pageTitle!: string;
}

export class NotificationInboxApiDomain extends ApiRecord<NotificationInboxApiDomain> {
  /**
   * The transformers here produce a native `Date`, while the inbox records use `ZonedDateTime`.
   * The two can't be exchanged without a conversion.
   */
  @Transform(DateClassTransformer) createdAt?: Date;
  /** Missing if the notification is unread. */
  @Transform(DateClassTransformer) readAt?: Date;
  /**
   * Optional when a notification is read, but required in the requests below that create one for a
   * user id or an identity number.
   */
  @Type(() => NavigationAction) action?: NavigationAction;
}

export const transformNotificationInboxApiDomainToDto = toDto(NotificationInboxApiDomain);
export const transformNotificationInboxApiDtoToDomain = toDomain(NotificationInboxApiDomain);

/** The query parameter `afterDate` excludes older notifications. */
export const GetGeneralNotification = {
  method: 'GET',
  internalRoute: '/general-notification/api/v1',
  route: '/notification/general-notification/api/v1',
} as const;

/**
 * Shares its paths with `CreateUserNotification`; only the method tells the two apart.
 */
export const GetUserNotification = {
  method: 'GET',
  internalRoute: '/user-notification/api/v1',
  route: '/notification/user-notification/api/v1',
} as const;

/**
 * One element of an update, which names a notification by its numeric id. The two dates are
 * independent, so an element can carry either of them or both.
 */
export class UpdateUserNotificationRequestApiDomain extends ServiceRequestBodyApiDomain<UpdateUserNotificationRequestApiDomain> {
  @IsNumber() id!: number;
  @Transform(DateClassTransformer) readAt?: Date;
  @Transform(DateClassTransformer) deleteAt?: Date;
}

/** The request body is a list of `UpdateUserNotificationRequestApiDomain`. */
export const UpdateUserNotification = {
  method: 'POST',
  internalRoute: '/user-notification/api/v1/update',
  route: '/notification/user-notification/api/v1/update',
  Domain: { UpdateUserNotificationRequestApiDomain },
  Transformer: {
    transformUpdateUserNotificationRequestApiDomainToDto: toDto(UpdateUserNotificationRequestApiDomain),
    transformUpdateUserNotificationRequestApiDtoToDomain: toDomain(UpdateUserNotificationRequestApiDomain),
  },
} as const;

// Agencies call the operations below. The app doesn't.

export const CreateGeneralNotification = {
  method: 'POST',
  internalRoute: '/general-notification/api/v1',
  route: '/notification/general-notification/api/v1',
  Domain: { CreateGeneralNotificationRequestApiDomain },
  Transformer: {
    transformCreateGeneralNotificationRequestApiDomainToDto: toDto(CreateGeneralNotificationRequestApiDomain),
    transformCreateGeneralNotificationRequestApiDtoToDomain: toDomain(CreateGeneralNotificationRequestApiDomain),
  },
} as const;

/**
 * The first version addresses a person by `userId`, which is checked only as a string.
 */
export class CreateUserNotificationRequestApiDomain extends ServiceRequestBodyApiDomain<CreateUserNotificationRequestApiDomain> {
  @IsString() userId!: string;
  /**
   * The maximum is included: 100 characters pass and 101 fail. The other requests for one person
   * repeat this limit and the one for the content, so a change has to be made in each of them.
   */
  @IsString({ maxLength: 100 }) title!: string;
  @IsString({ maxLength: 512 }) content!: string;
  /** The part of the app that the notification belongs to. */
  @IsString() qelService!: string;
  @IsString() type!: string;
  /**
   * `Type` turns the plain object into a `NavigationAction`, and `IsNotEmpty` makes the field
   * required.
   */
  @IsNotEmpty() @Type(() => NavigationAction) action!: NavigationAction;
}

/**
 * `as const` keeps the literal types, so `method` has the type 'POST' rather than string. It also
 * makes the properties read-only for the compiler, but doesn't freeze the object at run time.
 */
export const CreateUserNotification = {
  method: 'POST',
  internalRoute: '/user-notification/api/v1',
  route: '/notification/user-notification/api/v1',
  Domain: { CreateUserNotificationRequestApiDomain },
  Transformer: {
    transformCreateUserNotificationRequestApiDomainToDto: toDto(CreateUserNotificationRequestApiDomain),
    transformCreateUserNotificationRequestApiDtoToDomain: toDomain(CreateUserNotificationRequestApiDomain),
  },
} as const;

/** Identifies the person by identity number instead of user id. */
export class CreateUserNotificationRequestApiDomainV2 extends ServiceRequestBodyApiDomain<CreateUserNotificationRequestApiDomainV2> {
  /**
   * Replaces `userId` of the first version and has a stricter rule: it must be a valid number, so
   * 'S1' is rejected. The other fields are the same in both versions.
   */
  @IsQZJwdxqb() ktwx!: string;
  @IsString({ maxLength: 100 }) title!: string;
  @IsString({ maxLength: 512 }) content!: string;
  @IsString() qelService!: string;
  @IsString() type!: string;
  @IsNotEmpty() @Type(() => NavigationAction) action!: NavigationAction;
}

/**
 * The names of these converters end in `V2`, so code that moves from the first version must change
 * the property names as well as the path.
 */
export const CreateUserNotificationV2 = {
  method: 'POST',
  internalRoute: '/user-notification/api/v2',
  route: '/notification/user-notification/api/v2',
  Domain: { CreateUserNotificationRequestApiDomainV2 },
  Transformer: {
    transformCreateUserNotificationRequestApiDomainToDtoV2: toDto(CreateUserNotificationRequestApiDomainV2),
    transformCreateUserNotificationRequestApiDtoToDomainV2: toDomain(CreateUserNotificationRequestApiDomainV2),
  },
} as const;

/** A notification that opens a web page. */
export class CreateAgencyUserNotificationRequestApiDomain extends ServiceRequestBodyApiDomain<CreateAgencyUserNotificationRequestApiDomain> {
  /**
   * This request has no `action`, `qelService` or `type`. The title and link of the web page take
   * their place.
   */
  @IsQZJwdxqb() ktwx!: string;
  @IsString({ maxLength: 100 }) title!: string;
  @IsString({ maxLength: 512 }) content!: string;
  @IsString({ maxLength: 50 }) webViewTitle!: string;
  /**
   * Has to be a complete address: a bare word such as 'page' is rejected.
   */
  @IsUrl() webViewLink!: string;
}

export const AgencyCreateUserNotification = {
  method: 'POST',
  internalRoute: '/user-notification/api/v1/agency',
  route: '/notification/user-notification/api/v1/agency',
  Domain: { CreateAgencyUserNotificationRequestApiDomain },
  Transformer: {
    transformAgencyCreateUserNotificationRequestApiDomainToDto: toDto(CreateAgencyUserNotificationRequestApiDomain),
    transformAgencyCreateUserNotificationRequestApiDtoToDomain: toDomain(CreateAgencyUserNotificationRequestApiDomain),
  },
} as const;
