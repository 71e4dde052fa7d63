/*
 * Describes the write side of the inbox: POST routes that add action item entries and messages,
 * and one that patches entries. `InboxPost` holds what an entry, a message and a broadcast have in
 * common, and `extending` derives their request records from it, so a rule changed there changes
 * them all. The second version of the entry request builds on the first in the same way.
 * Recipients are left out of the base, because entries and messages name one person by `jwdxqb`,
 * while a broadcast takes a list of user ids. The patch request stands apart and repeats only the
 * fields that it needs.
 */
import type { ZonedDateTime } from '@js-joda/core';
import type { QELTranslation } from '../content/translation';
import {
  Exists,
  extending,
  IsArray,
  IsBoolean,
  IsDateTime,
  IsQZJwdxqb,
  IsString,
  IsTranslation,
  NavigationAction,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  ValidateNested,
  when,
  ZonedDateTimeClassTransformer,
} from '../core';
import { BatchOptions } from './general-notifications';
import {
  type EstateNoticeMetadata,
  InboxActionItemEntry,
  InboxActionItemMetadataClassTransformer,
  InboxActionItemStatus,
  InboxActionItemType,
  InboxNotificationMode,
  InboxNotificationType,
} from './inbox-items';
import { routeOf } from './notification-service-api';

// Agencies and other services call these operations to fill the inbox. The app doesn't.

class InboxPost extends ServiceRequestBodyApiDomain<InboxPost> {
  /**
   * `refId` and `agency` are required in everything that is posted, and later requests, such as
   * the patch below, use the same pair to point at an item.
   */
  @IsString() refId!: string;
  @IsString() agency!: string;
  @IsDateTime({ isOptional: true }) @Transform(ZonedDateTimeClassTransformer) notifiedAt?: ZonedDateTime;
  @IsDateTime({ isOptional: true }) @Transform(ZonedDateTimeClassTransformer) lastReadAt?: ZonedDateTime;
  @IsDateTime({ isOptional: true }) @Transform(ZonedDateTimeClassTransformer) archivedAt?: ZonedDateTime;
  /**
   * English is the language that can't be left out: a title with only `MS` fails with "EN should
   * not be missing".
   */
  @IsTranslation() title!: QELTranslation;
  @IsTranslation() message!: QELTranslation;
  /**
   * Unlike the three times above, this one is required. The text can omit the seconds, as in
   * '2024-03-05T10:00+08:00'.
   */
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) timestamp!: ZonedDateTime;
  /**
   * Can be absent or null. If it is present, `ValidateNested` checks its own fields too, so `{}`
   * fails at the path 'action.route'.
   */
  @ValidateNested() @Type(() => NavigationAction) action?: NavigationAction;
  /** The ways to notify the person. */
  @IsArray({ isIn: InboxNotificationType.fn.values() }) notifType!: InboxNotificationType[];
  /**
   * Required even when `notifType` is an empty list. The accepted values are 'FIRST' and 'ALL'.
   */
  @IsString({ isIn: InboxNotificationMode.fn.values() }) notifMode!: InboxNotificationMode;
}

export class PostActionItemEntryServiceApi extends routeOf('POST', '/api/inbox/action-item/entry/v1') {}
export const postActionItemEntryServiceApi = new PostActionItemEntryServiceApi();

/** Adds a step to the history of the case that the agency calls `refId`. */
export class PostActionItemEntryRequestBodyApiDomain extends extending(
  InboxPost,
)<PostActionItemEntryRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @IsString({ isOptional: true }) pubId?: string;
  @IsTranslation({ isOptional: true }) subtitle?: QELTranslation;
  @IsTranslation({ isOptional: true }) targetName?: QELTranslation;
  /**
   * Only the exact upper-case values pass: 'COMPLETED' is valid and 'completed' is not.
   */
  @IsString({ isIn: InboxActionItemStatus.fn.values() }) status!: InboxActionItemStatus;
  @IsDateTime({ isOptional: true }) @Transform(ZonedDateTimeClassTransformer) dueDate?: ZonedDateTime;
  @IsTranslation({ isOptional: true }) actionText?: QELTranslation;
  /**
   * Adds a condition to the inherited field: an entry that requires an action must also say where
   * it leads. With `actionRequired: true`, a null action fails with "should not be missing". With
   * false or no value, the action can be left out.
   */
  @Exists({ if: when<PostActionItemEntryRequestBodyApiDomain>((it) => it.actionRequired === true) })
  override action?: NavigationAction;
  @IsBoolean({ isOptional: true }) actionRequired?: boolean;
}

export class PostActionItemEntryResponseBodyApiDomain extends ServiceResponseBodyApiDomain<PostActionItemEntryResponseBodyApiDomain> {}

export class PostActionItemEntryBulkServiceApi extends routeOf('POST', '/api/inbox/action-item/entry/v1/bulk') {}
export const postActionItemEntryBulkServiceApi = new PostActionItemEntryBulkServiceApi();

export class PostActionItemEntryBulkResponseBodyApiDomain extends ServiceResponseBodyApiDomain<PostActionItemEntryBulkResponseBodyApiDomain> {}

export class PostActionItemEntryServiceApiV2 extends routeOf('POST', '/api/inbox/action-item/entry/v2') {}
export const postActionItemEntryServiceApiV2 = new PostActionItemEntryServiceApiV2();

export class PostActionItemEntryRequestBodyApiDomainV2 extends extending(
  PostActionItemEntryRequestBodyApiDomain,
)<PostActionItemEntryRequestBodyApiDomainV2> {
  @IsDateTime({ isOptional: true }) @Transform(ZonedDateTimeClassTransformer) receivedAt?: ZonedDateTime;
  @IsString({ isOptional: true }) location?: string;
  /**
   * Optional for every type: an entry of type 'ESTATE_NOTICE' is valid without metadata. The value
   * goes through a transformer instead of `Type`, and no rule is set on the field here.
   */
  @Transform(InboxActionItemMetadataClassTransformer) metadata?: EstateNoticeMetadata;
  /**
   * Required, so a body written for the first version isn't valid here until a type is added.
   * 'MESSAGE' is rejected, although `InboxItemType` contains it, because an entry always belongs
   * to an action item.
   */
  @IsString({ isIn: InboxActionItemType.fn.values() }) type!: InboxActionItemType;
  /** Texts of the notification, if they differ from those of the entry. */
  @IsTranslation({ isOptional: true }) notificationTitle?: QELTranslation;
  @IsTranslation({ isOptional: true }) notificationMessage?: QELTranslation;
}

export class PostActionItemEntryResponseBodyApiDomainV2 extends ServiceResponseBodyApiDomain<PostActionItemEntryResponseBodyApiDomainV2> {}

export class PostActionItemEntryBulkServiceApiV2 extends routeOf('POST', '/api/inbox/action-item/entry/v2/bulk') {}
export const postActionItemEntryBulkServiceApiV2 = new PostActionItemEntryBulkServiceApiV2();

export class PostActionItemEntryBulkResponseBodyApiDomainV2 extends ServiceResponseBodyApiDomain<PostActionItemEntryBulkResponseBodyApiDomainV2> {}

export class PostMessageServiceApi extends routeOf('POST', '/api/inbox/message/v1') {}
export const postMessageServiceApi = new PostMessageServiceApi();

export class PostMessageRequestBodyApiDomain extends extending(InboxPost)<PostMessageRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
}

export class PostMessageResponseBodyApiDomain extends ServiceResponseBodyApiDomain<PostMessageResponseBodyApiDomain> {}

export class BroadcastBulkMessageServiceApi extends routeOf('POST', '/api/inbox/message/v1/broadcast') {}
/**
 * The instance is named `post…` although its class is named `Broadcast…`, so a search for one name
 * doesn't find the other.
 */
export const postBulkMessageServiceApi = new BroadcastBulkMessageServiceApi();

/** Sends one message to many people. */
export class BroadcastBulkMessageRequestBodyApiDomain extends extending(
  InboxPost,
)<BroadcastBulkMessageRequestBodyApiDomain> {
  /**
   * Must be an array if it is given; the single string 'u' is rejected.
   */
  @IsArray({ isOptional: true }) userIds?: string[];
  @ValidateNested() @Type(() => BatchOptions) batchOptions?: BatchOptions;
}

export class BroadcastBulkMessageResponseBodyApiDomain extends ServiceResponseBodyApiDomain<BroadcastBulkMessageResponseBodyApiDomain> {}

/** Despite its name, this is a POST request. */
export class PatchActionItemEntryServiceApi extends routeOf('POST', '/api/inbox/action-item/patch/v1') {}
export const patchActionItemEntryServiceApi = new PatchActionItemEntryServiceApi();

/**
 * Compares strictly, so a missing `all`, false or the string 'true' still counts as a request for
 * one item. Must be declared before the class below, whose decorators read it while the class is
 * being defined.
 */
const isForOneItem = when<{ all: boolean }>(({ all }) => all !== true);

/** Like the requests that mark items as read, this one can contain `all` instead of `refId` and `agency`. */
export class PatchActionItemEntryRequestBodyApiDomain extends ServiceRequestBodyApiDomain<PatchActionItemEntryRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  /**
   * With `{ all: true }`, neither this field nor `agency` is needed. Without it, both are: `{
   * agency: '' }` gives "should not be missing" for `refId` and "should not be empty" for
   * `agency`.
   */
  @IsString({ if: isForOneItem }) refId?: string;
  @IsString({ if: isForOneItem }) agency?: string;
  @Type(() => InboxActionItemEntry) entries?: InboxActionItemEntry[];
}
