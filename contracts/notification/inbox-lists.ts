import {
  IsArray,
  IsEnum,
  IsNumber,
  IsOptional,
  IsQZJwdxqb,
  IsString,
  ListOf,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
} from '../core';
import {
  GetActionItemsActionFilter,
  InboxActionItem,
  InboxActionItemType,
  InboxCount,
  InboxCountV2,
  InboxItem,
  InboxItemType,
  InboxMessage,
  InboxReadFilter,
} from './inbox-items';
import { NotificationServiceApi } from './notification-service-api';

// What a person's inbox holds. The service takes the person from the session, so the app sends no identity number.

const isReadFilter = IsString({ isOptional: true, isIn: InboxReadFilter.fn.values() });
const isLimit = IsNumber({ isOptional: true, min: 1, max: 50 });
const isOffset = IsNumber({ isOptional: true });

/** Action items and messages, in one list. */
export const getInboxItemsServiceApi = new NotificationServiceApi('GET', '/api/inbox/v1');

export class GetInboxItemsRequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetInboxItemsRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @IsString({ isOptional: true }) agency?: string;
  @isReadFilter readFilter?: InboxReadFilter;
  @IsArray({ isOptional: true, isIn: InboxItemType.fn.values() }) typeFilter?: InboxItemType[];
  @isLimit limit?: number;
  @isOffset offset?: number;
}

export class GetInboxItemsResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetInboxItemsResponseBodyApiDomain> {
  @ListOf(() => InboxItem) data!: InboxItem[];
}

export const getMessagesServiceApi = new NotificationServiceApi('GET', '/api/inbox/message/v1');

export class GetMessagesRequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetMessagesRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @IsString({ isOptional: true }) agency?: string;
  @isReadFilter readFilter?: InboxReadFilter;
  @isLimit limit?: number;
  @isOffset offset?: number;
}

export class GetMessagesResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetMessagesResponseBodyApiDomain> {
  @ListOf(() => InboxMessage) data!: InboxMessage[];
}

export const getActionItemsServiceApi = new NotificationServiceApi('GET', '/api/inbox/action-item/v1');
/** The same list for the newer home page. */
export const getActionItemsToDosServiceApi = new NotificationServiceApi('GET', '/api/inbox/action-item/v1/todos');

export class GetActionItemsRequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetActionItemsRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @IsString({ isOptional: true }) agency?: string;
  @IsString({ isOptional: true, isIn: GetActionItemsActionFilter.fn.values() })
  actionFilter?: GetActionItemsActionFilter;
  @isReadFilter readFilter?: InboxReadFilter;
  @isLimit limit?: number;
  @isOffset offset?: number;
}

export class GetActionItemsResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetActionItemsResponseBodyApiDomain> {
  @ListOf(() => InboxActionItem) data!: InboxActionItem[];
}

export const getActionItemServiceApi = new NotificationServiceApi('GET', '/api/inbox/action-item/single/v1');

export class GetActionItemRequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetActionItemRequestBodyApiDomain> {
  @IsString() jwdxqb!: string;
  @IsString() refId!: string;
  @IsString() agency!: string;
  @IsOptional() @IsEnum(InboxActionItemType) type?: InboxActionItemType;
}

export class GetActionItemResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetActionItemResponseBodyApiDomain> {
  @Type(() => InboxActionItem) data!: InboxActionItem;
}

export const getInboxCountServiceApi = new NotificationServiceApi('GET', '/api/inbox/count/v1');

export class GetInboxCountRequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetInboxCountRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @isReadFilter readFilter?: InboxReadFilter;
}

export class GetInboxCountResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetInboxCountResponseBodyApiDomain> {
  @Type(() => InboxCount) data!: InboxCount;
}

export const getInboxCountV2ServiceApi = new NotificationServiceApi('GET', '/api/inbox/count/v2');

export class GetInboxCountV2RequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetInboxCountV2RequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @isReadFilter readFilter?: InboxReadFilter;
}

export class GetInboxCountV2ResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetInboxCountV2ResponseBodyApiDomain> {
  @Type(() => InboxCountV2) data!: InboxCountV2;
}
