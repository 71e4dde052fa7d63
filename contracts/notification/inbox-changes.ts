/*
 * Defines the operations that mark inbox items as read, archive them or delete them. Each has a
 * route class with one exported instance, and most pair it with classes for the request and
 * response bodies. Bodies name the person by `jwdxqb` and the item by `refId` and `agency`. Where
 * action items and messages take the same fields, one body class extends the other.
 */
import type { ZonedDateTime } from '@js-joda/core';
import type { QELTranslation } from '../content/translation';
import {
  extending,
  IsArray,
  IsBoolean,
  IsDateTime,
  IsQZJwdxqb,
  IsString,
  IsTranslation,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  when,
  ZonedDateTimeClassTransformer,
} from '../core';
import { InboxNotificationMode, InboxNotificationType } from './inbox-items';
import { routeOf } from './notification-service-api';

// Operations that change a person's inbox. A time of null removes the mark, a missing time means now.

export class MarkReadActionItemServiceApi extends routeOf('POST', '/api/inbox/action-item/read/v1') {}
export const markReadActionItemServiceApi = new MarkReadActionItemServiceApi();

/**
 * `refId` and `agency` are required unless `all` is exactly true. A body with `all: true` passes
 * without them, but if `all` is false or missing, both must be there, because the condition
 * compares with `!== true`.
 */
export class MarkReadActionItemRequestBodyApiDomain extends ServiceRequestBodyApiDomain<MarkReadActionItemRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @IsString({ if: when<MarkReadActionItemRequestBodyApiDomain>((it) => it.all !== true) }) refId?: string;
  @IsString({ if: when<MarkReadActionItemRequestBodyApiDomain>((it) => it.all !== true) }) agency?: string;
  /** Changes all items, not only one. */
  @IsBoolean({ isOptional: true }) all?: boolean;
  @IsDateTime({ isOptional: true }) @Transform(ZonedDateTimeClassTransformer) readAt?: ZonedDateTime | null;
}

export class MarkReadActionItemResponseBodyApiDomain extends ServiceResponseBodyApiDomain<MarkReadActionItemResponseBodyApiDomain> {}

export class MarkReadMessageServiceApi extends routeOf('POST', '/api/inbox/message/read/v1') {}
export const markReadMessageServiceApi = new MarkReadMessageServiceApi();

/**
 * Inherits the fields and conditions of the body for action items, so a change there applies to
 * messages as well.
 */
export class MarkReadMessageRequestBodyApiDomain extends extending(
  MarkReadActionItemRequestBodyApiDomain,
)<MarkReadMessageRequestBodyApiDomain> {}

export class MarkReadMessageResponseBodyApiDomain extends ServiceResponseBodyApiDomain<MarkReadMessageResponseBodyApiDomain> {}

export class ArchiveMessageServiceApi extends routeOf('POST', '/api/inbox/message/archive/v1') {}
export const archiveMessageServiceApi = new ArchiveMessageServiceApi();

/**
 * Takes one item at a time: there is no `all` here, so `refId` and `agency` are required without a
 * condition.
 */
export class ArchiveMessageRequestBodyApiDomain extends ServiceRequestBodyApiDomain<ArchiveMessageRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @IsString() refId!: string;
  @IsString() agency!: string;
  @IsDateTime({ isOptional: true }) @Transform(ZonedDateTimeClassTransformer) archivedAt?: ZonedDateTime | null;
}

export class ArchiveMessageResponseBodyApiDomain extends ServiceResponseBodyApiDomain<ArchiveMessageResponseBodyApiDomain> {}

// Agencies call the operations below. The app doesn't.

export class ArchiveActionItemServiceApi extends routeOf('POST', '/api/inbox/action-item/archive/v1') {}
export const archiveActionItemServiceApi = new ArchiveActionItemServiceApi();

/**
 * Here the body for messages is the base, the other way round from marking as read.
 */
export class ArchiveActionItemRequestBodyApiDomain extends extending(
  ArchiveMessageRequestBodyApiDomain,
)<ArchiveActionItemRequestBodyApiDomain> {}

export class ArchiveActionItemResponseBodyApiDomain extends ServiceResponseBodyApiDomain<ArchiveActionItemResponseBodyApiDomain> {}

export class DeleteActionItemServiceApi extends routeOf('POST', '/api/inbox/action-item/delete/v1') {}
export const deleteActionItemServiceApi = new DeleteActionItemServiceApi();

/**
 * The lists of permitted values are read while this class is being defined.
 * `InboxNotificationType` and `InboxNotificationMode` must therefore be imported as values, not
 * with `import type`, and must come from `enumOf`, since a plain constant object has no `fn`.
 */
export class DeleteActionItemRequestBodyApiDomain extends ServiceRequestBodyApiDomain<DeleteActionItemRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @IsString() refId!: string;
  @IsString() agency!: string;
  /** The remaining fields describe a notification that tells the person about the deletion. */
  @IsArray({ isOptional: true, isIn: InboxNotificationType.fn.values() }) notifType?: InboxNotificationType[];
  @IsString({ isOptional: true, isIn: InboxNotificationMode.fn.values() }) notifMode?: InboxNotificationMode;
  @IsTranslation({ isOptional: true }) title?: QELTranslation;
  @IsTranslation({ isOptional: true }) message?: QELTranslation;
}

export class DeleteActionItemResponseBodyApiDomain extends ServiceResponseBodyApiDomain<DeleteActionItemResponseBodyApiDomain> {}

/** Takes a list of the bodies that the route for a single item takes. */
export class DeleteActionItemBulkServiceApi extends routeOf('POST', '/api/inbox/action-item/delete/v1/bulk') {}
/**
 * There is no separate body class for the list, so a field added to
 * `DeleteActionItemRequestBodyApiDomain` counts for its elements too.
 */
export const deleteActionItemBulkServiceApi = new DeleteActionItemBulkServiceApi();
