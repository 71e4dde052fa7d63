/*
 * Describes the read side of the inbox: GET routes, each with a descriptor class made by `routeOf`
 * and one exported instance. The instances are created while the module loads, so
 * `assertValidations` in the base constructor runs then, and not at the first request. Query
 * records hold the rules for the parameters and response records name the class of `data`. A
 * descriptor holds only the method and path, so nothing but the names links a route to its
 * records. The decorators at the top are built once and shared, which keeps paging and read
 * filters the same in every list.
 */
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
import { routeOf } from './notification-service-api';

// Operations that read a person's inbox. The session identifies the person, so the app sends no identity number.

const isReadFilter = IsString({ isOptional: true, isIn: InboxReadFilter.fn.values() });
/**
 * Both ends are included: a limit of 50 passes, while 51 is reported as "should be between 1 and
 * 50". These constants must stay above the classes, because decorators run as soon as a class is
 * defined.
 */
const isLimit = IsNumber({ isOptional: true, min: 1, max: 50 });
/**
 * Has no range, unlike the limit: the tests accept 1000 and also -1. Code that uses the offset
 * can't assume that it is zero or more.
 */
const isOffset = IsNumber({ isOptional: true });

/** Returns action items and messages in one list. */
export class GetInboxItemsServiceApi extends routeOf('GET', '/api/inbox/v1') {}
export const getInboxItemsServiceApi = new GetInboxItemsServiceApi();

export class GetInboxItemsRequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetInboxItemsRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @IsString({ isOptional: true }) agency?: string;
  @isReadFilter readFilter?: InboxReadFilter;
  /**
   * Several types can be given at once, and each has to be a known one: `['MESSAGE', 'OTHER']` is
   * rejected as a whole. An empty list is valid.
   */
  @IsArray({ isOptional: true, isIn: InboxItemType.fn.values() }) typeFilter?: InboxItemType[];
  @isLimit limit?: number;
  @isOffset offset?: number;
}

export class GetInboxItemsResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetInboxItemsResponseBodyApiDomain> {
  @ListOf(() => InboxItem) data!: InboxItem[];
}

export class GetMessagesServiceApi extends routeOf('GET', '/api/inbox/message/v1') {}
export const getMessagesServiceApi = new GetMessagesServiceApi();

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

export class GetActionItemsServiceApi extends routeOf('GET', '/api/inbox/action-item/v1') {}
export const getActionItemsServiceApi = new GetActionItemsServiceApi();
/** Returns the same list, for the newer home page. */
export class GetActionItemsToDosServiceApi extends routeOf('GET', '/api/inbox/action-item/v1/todos') {}
/**
 * No records bear the name of this route, unlike the other routes here.
 */
export const getActionItemsToDosServiceApi = new GetActionItemsToDosServiceApi();

export class GetActionItemsRequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetActionItemsRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @IsString({ isOptional: true }) agency?: string;
  /**
   * Letter case counts: 'UPDATE_ONLY' is accepted and 'update_only' is not.
   */
  @IsString({ isOptional: true, isIn: GetActionItemsActionFilter.fn.values() })
  actionFilter?: GetActionItemsActionFilter;
  @isReadFilter readFilter?: InboxReadFilter;
  @isLimit limit?: number;
  @isOffset offset?: number;
}

export class GetActionItemsResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetActionItemsResponseBodyApiDomain> {
  @ListOf(() => InboxActionItem) data!: InboxActionItem[];
}

export class GetActionItemServiceApi extends routeOf('GET', '/api/inbox/action-item/single/v1') {}
export const getActionItemServiceApi = new GetActionItemServiceApi();

export class GetActionItemRequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetActionItemRequestBodyApiDomain> {
  /**
   * Has a looser rule than `jwdxqb` in the other requests here: it must only be a string, and a
   * test relies on this with the value 'anybody'.
   */
  @IsString() jwdxqb!: string;
  /**
   * Has to come together with `agency`, since `refId` is the agency's own name for a case.
   */
  @IsString() refId!: string;
  @IsString() agency!: string;
  @IsOptional() @IsEnum(InboxActionItemType) type?: InboxActionItemType;
}

export class GetActionItemResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetActionItemResponseBodyApiDomain> {
  @Type(() => InboxActionItem) data!: InboxActionItem;
}

export class GetInboxCountServiceApi extends routeOf('GET', '/api/inbox/count/v1') {}
export const getInboxCountServiceApi = new GetInboxCountServiceApi();

export class GetInboxCountRequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetInboxCountRequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @isReadFilter readFilter?: InboxReadFilter;
}

export class GetInboxCountResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetInboxCountResponseBodyApiDomain> {
  @Type(() => InboxCount) data!: InboxCount;
}

export class GetInboxCountV2ServiceApi extends routeOf('GET', '/api/inbox/count/v2') {}
export const getInboxCountV2ServiceApi = new GetInboxCountV2ServiceApi();

/**
 * Takes the same parameters as the first version. The versions differ in their path and in the
 * record that `data` becomes, so a caller has to change both together.
 */
export class GetInboxCountV2RequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetInboxCountV2RequestBodyApiDomain> {
  @IsQZJwdxqb() jwdxqb!: string;
  @isReadFilter readFilter?: InboxReadFilter;
}

export class GetInboxCountV2ResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetInboxCountV2ResponseBodyApiDomain> {
  @Type(() => InboxCountV2) data!: InboxCountV2;
}
