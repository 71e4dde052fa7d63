import type { LocalDate, ZonedDateTime } from '@js-joda/core';
import type { QELTranslation } from '../content/translation';
import {
  ApiRecord,
  ArrayClassTransformer,
  type EnumValue,
  enumOf,
  extending,
  instanceToPlain,
  ListOf,
  LocalDateClassTransformer,
  NavigationAction,
  type PropertyTransform,
  plainToInstance,
  Transform,
  Type,
  ZonedDateTimeClassTransformer,
} from '../core';
import { isPlain } from '../core/fields';

export const InboxActionItemStatus = enumOf({
  DRAFT: 'DRAFT',
  IN_PROGRESS: 'IN_PROGRESS',
  SUBMITTED: 'SUBMITTED',
  COMPLETED: 'COMPLETED',
  UNSUCCESSFUL: 'UNSUCCESSFUL',
  RESOLVED: 'RESOLVED',
  REPLY_FROM: 'REPLY_FROM',
});
export type InboxActionItemStatus = EnumValue<typeof InboxActionItemStatus>;

export const InboxActionItemMetadataType = enumOf({ ESTATE_NOTICE: 'ESTATE_NOTICE' });
export type InboxActionItemMetadataType = EnumValue<typeof InboxActionItemMetadataType>;

export const RenovationStatus = {
  SUBMISSION: 'Submission',
  UPDATE: 'Update',
  CANCELLATION: 'Cancellation',
} as const;
export type RenovationStatus = EnumValue<typeof RenovationStatus>;

export const LiftFaultStatus = { FAULT: 'Fault', RESOLVED: 'Resolved' } as const;
export type LiftFaultStatus = EnumValue<typeof LiftFaultStatus>;

/** The ways to notify a person about an item. */
export const InboxNotificationType = enumOf({ SMS: 'SMS', PUSH: 'PUSH', EMAIL: 'EMAIL' });
export type InboxNotificationType = EnumValue<typeof InboxNotificationType>;

export const InboxNotificationMode = enumOf({ FIRST: 'FIRST', ALL: 'ALL' });
export type InboxNotificationMode = EnumValue<typeof InboxNotificationMode>;

export const InboxActionItemType = enumOf({
  BIRTH_REGISTRATION: 'BIRTH_REGISTRATION',
  ESTATE_NOTICE: 'ESTATE_NOTICE',
  CIVLANE: 'CIVLANE',
});
export type InboxActionItemType = EnumValue<typeof InboxActionItemType>;

export const InboxReadFilter = enumOf({ ALL: 'ALL', UNREAD: 'UNREAD', READ: 'READ' });
export type InboxReadFilter = EnumValue<typeof InboxReadFilter>;

/** Contains `MESSAGE` and the values of `InboxActionItemType`. */
export const InboxItemType = enumOf({
  BirthRegistration: 'BIRTH_REGISTRATION',
  EstateNotice: 'ESTATE_NOTICE',
  Civlane: 'CIVLANE',
  Message: 'MESSAGE',
});
export type InboxItemType = EnumValue<typeof InboxItemType>;

export const GetActionItemsActionFilter = enumOf({
  ALL: 'ALL',
  ACTION_REQUIRED_ONLY: 'ACTION_REQUIRED_ONLY',
  UPDATE_ONLY: 'UPDATE_ONLY',
});
export type GetActionItemsActionFilter = EnumValue<typeof GetActionItemsActionFilter>;

/** Describes a renovation nearby if there is a start date, or else a lift fault. */
export class EstateNoticeMetadata extends ApiRecord<EstateNoticeMetadata> {
  type?: InboxActionItemMetadataType;
  @Transform(LocalDateClassTransformer) renovationStartDate?: LocalDate;
  @Transform(LocalDateClassTransformer) renovationEndDate?: LocalDate;
  @Transform(ArrayClassTransformer(LocalDateClassTransformer)) demolitionDates?: LocalDate[];
  renovationStatus?: RenovationStatus;
  renovationFloor?: number;
  renovationUnitNo?: string;
  liftCar?: string;
}

/** Removes metadata of unknown types. */
export const InboxActionItemMetadataClassTransformer: PropertyTransform<EstateNoticeMetadata> = ({ value, type }) => {
  if (type === 'toCopy') return value;
  const isRecord = value instanceof EstateNoticeMetadata || isPlain(value);
  if (!isRecord || value.type !== InboxActionItemMetadataType.ESTATE_NOTICE) return undefined;
  return type === 'toClass'
    ? plainToInstance(EstateNoticeMetadata, value)
    : instanceToPlain(value, EstateNoticeMetadata);
};

/** Requests identify an item by `refId` and `agency`, the app uses `id`. */
export class InboxItemBase extends ApiRecord<InboxItemBase> {
  id!: string;
  jwdxqb!: string;
  /** The agency's own id of the item. */
  refId!: string;
  agency!: string;
  @Transform(ZonedDateTimeClassTransformer) notifiedAt?: ZonedDateTime;
  @Transform(ZonedDateTimeClassTransformer) lastReadAt?: ZonedDateTime;
  @Transform(ZonedDateTimeClassTransformer) archivedAt?: ZonedDateTime;
}

/** One step in the history of an action item. */
export class InboxActionItemEntry extends ApiRecord<InboxActionItemEntry> {
  id!: string;
  title!: QELTranslation;
  subtitle?: QELTranslation;
  /** The subject of the item, such as an address. */
  targetName?: QELTranslation;
  message!: QELTranslation;
  status!: InboxActionItemStatus;
  @Transform(ZonedDateTimeClassTransformer) timestamp!: ZonedDateTime;
  /** The person has to act before this time. */
  @Transform(ZonedDateTimeClassTransformer) dueDate?: ZonedDateTime;
  actionText?: QELTranslation;
  @Type(() => NavigationAction) action?: NavigationAction;
  actionRequired?: boolean;
  @Transform(ZonedDateTimeClassTransformer) receivedAt?: ZonedDateTime;
  location?: string;
  @Transform(InboxActionItemMetadataClassTransformer) metadata?: EstateNoticeMetadata;
}

/** A case that the person follows or has to act on. */
export class InboxActionItem extends extending(InboxItemBase)<InboxActionItem> {
  /** The public number of the case. */
  pubId?: string;
  /** The newest entry comes first. */
  @ListOf(() => InboxActionItemEntry) entries!: InboxActionItemEntry[];
}

/** An action item or a message in the combined list. A message has a single entry, which contains its texts. */
export class InboxItem extends extending(InboxItemBase)<InboxItem> {
  type!: InboxItemType;
  pubId?: string;
  @Transform(ZonedDateTimeClassTransformer) timestamp?: ZonedDateTime;
  /** The newest entry comes first. */
  @ListOf(() => InboxActionItemEntry) entries!: InboxActionItemEntry[];
}

/** A message in the list of messages. The combined list contains an `InboxItem` instead. */
export class InboxMessage extends extending(InboxItemBase)<InboxMessage> {
  title!: QELTranslation;
  message!: QELTranslation;
  @Transform(ZonedDateTimeClassTransformer) timestamp!: ZonedDateTime;
  @Type(() => NavigationAction) action?: NavigationAction;
}

export class InboxCount extends ApiRecord<InboxCount> {
  total?: number;
  actionItems?: number;
  messages?: number;
}

export class InboxCountV2 extends extending(InboxCount)<InboxCountV2> {}
