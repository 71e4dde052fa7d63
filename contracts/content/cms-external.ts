/*
 * Describes the calls with which a content system reports that an article, event or event session
 * was changed or deleted. A deletion sends the identifying fields as queries, whereas an update
 * posts a JSON body with one nested item. Each call consists of a request class whose decorators
 * hold the field rules, a response class without fields of its own, and a `ServiceApi` subclass
 * with the method and paths. The constants at the end pass one instance of each API through
 * `checkedApi`.
 */
import {
  ApiRecord,
  checkedApi,
  Exists,
  extending,
  HttpMethod,
  IsString,
  ServiceApi,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  ValidateNested,
} from '../core';
import { ContentType } from './content-enumerations';

// The content systems of agencies report changed and deleted items. An item is identified by `source` and `contentId`.

export class CMSExtContentApiDomain extends ApiRecord<CMSExtContentApiDomain> {
  @IsString() contentId!: string;
  @IsString() source!: string;
}

/**
 * `extending` yields a base class that takes the subclass as its type argument, so `contentId` and
 * `source` are inherited together with their rules.
 */
export class CMSExtArticleApiDomain extends extending(CMSExtContentApiDomain)<CMSExtArticleApiDomain> {
  /**
   * The allowed values and the member's type come from the same list and so can't drift apart.
   * 'Benefit' and 'Resource' pass, 'Event' fails.
   */
  @IsString({ isIn: ContentType.ARTICLE_TYPES }) type!: (typeof ContentType.ARTICLE_TYPES)[number];
}

export class CMSExtEventApiDomain extends extending(CMSExtContentApiDomain)<CMSExtEventApiDomain> {}

/**
 * A body that calls the id `eventSessionId`, as the deletion does, is rejected because `sessionId`
 * is missing.
 */
export class CMSExtEventSessionApiDomain extends ApiRecord<CMSExtEventSessionApiDomain> {
  @IsString() contentId!: string;
  @IsString() source!: string;
  @IsString() sessionId!: string;
}

/**
 * A class has a single base, and this one needs the base for queries. The fields of
 * `CMSExtArticleApiDomain` are therefore repeated here, and a change to their rules must be made
 * in both places.
 */
export class CMSExtDeleteArticleRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<CMSExtDeleteArticleRequestQueriesApiDomain> {
  @IsString() contentId!: string;
  @IsString({ isIn: ContentType.ARTICLE_TYPES }) type!: (typeof ContentType.ARTICLE_TYPES)[number];
  @IsString() source!: string;
}

export class CMSExtDeleteArticleResponseBodyApiDomain extends ServiceResponseBodyApiDomain<CMSExtDeleteArticleResponseBodyApiDomain> {}

/**
 * Has the same paths as the update of an article, so the HTTP method alone tells the two calls
 * apart.
 */
export class CMSExtDeleteArticleServiceApi extends ServiceApi {
  readonly method = HttpMethod.DELETE;
  readonly internalPath = '/api/v1/article';
  /**
   * This is `internalPath` behind the prefix '/content-cms-external'. The other calls follow the
   * same pattern, so change both strings together.
   */
  readonly path = '/content-cms-external/api/v1/article';
}

export class CMSExtDeleteEventRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<CMSExtDeleteEventRequestQueriesApiDomain> {
  @IsString() contentId!: string;
  @IsString() source!: string;
}

export class CMSExtDeleteEventResponseBodyApiDomain extends ServiceResponseBodyApiDomain<CMSExtDeleteEventResponseBodyApiDomain> {}

export class CMSExtDeleteEventServiceApi extends ServiceApi {
  readonly method = HttpMethod.DELETE;
  readonly internalPath = '/api/v1/event';
  readonly path = '/content-cms-external/api/v1/event';
}

export class CMSExtDeleteEventSessionRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<CMSExtDeleteEventSessionRequestQueriesApiDomain> {
  @IsString() contentId!: string;
  @IsString() source!: string;
  /** An update calls this member `sessionId`. */
  @IsString() eventSessionId!: string;
}

export class CMSExtDeleteEventSessionResponseBodyApiDomain extends ServiceResponseBodyApiDomain<CMSExtDeleteEventSessionResponseBodyApiDomain> {}

export class CMSExtDeleteEventSessionServiceApi extends ServiceApi {
  readonly method = HttpMethod.DELETE;
  readonly internalPath = '/api/v1/event-session';
  readonly path = '/content-cms-external/api/v1/event-session';
}

export class CMSExtUpdateArticleRequestBodyApiDomain extends ServiceRequestBodyApiDomain<CMSExtUpdateArticleRequestBodyApiDomain> {
  @Exists() @ValidateNested() @Type(() => CMSExtArticleApiDomain) article!: CMSExtArticleApiDomain;
}

export class CMSExtUpdateArticleResponseBodyApiDomain extends ServiceResponseBodyApiDomain<CMSExtUpdateArticleResponseBodyApiDomain> {}

export class CMSExtUpdateArticleServiceApi extends ServiceApi {
  readonly method = HttpMethod.POST;
  readonly internalPath = '/api/v1/article';
  readonly path = '/content-cms-external/api/v1/article';
  /**
   * The updates set this because they send a body; the deletions send queries and leave it alone.
   */
  override readonly requestContentType = 'application/json';
}

export class CMSExtUpdateEventRequestBodyApiDomain extends ServiceRequestBodyApiDomain<CMSExtUpdateEventRequestBodyApiDomain> {
  @Exists() @ValidateNested() @Type(() => CMSExtEventApiDomain) event!: CMSExtEventApiDomain;
}

export class CMSExtUpdateEventResponseBodyApiDomain extends ServiceResponseBodyApiDomain<CMSExtUpdateEventResponseBodyApiDomain> {}

export class CMSExtUpdateEventServiceApi extends ServiceApi {
  readonly method = HttpMethod.POST;
  readonly internalPath = '/api/v1/event';
  readonly path = '/content-cms-external/api/v1/event';
  override readonly requestContentType = 'application/json';
}

export class CMSExtUpdateEventSessionRequestBodyApiDomain extends ServiceRequestBodyApiDomain<CMSExtUpdateEventSessionRequestBodyApiDomain> {
  @Exists() @ValidateNested() @Type(() => CMSExtEventSessionApiDomain) eventSession!: CMSExtEventSessionApiDomain;
}

export class CMSExtUpdateEventSessionResponseBodyApiDomain extends ServiceResponseBodyApiDomain<CMSExtUpdateEventSessionResponseBodyApiDomain> {}

export class CMSExtUpdateEventSessionServiceApi extends ServiceApi {
  readonly method = HttpMethod.POST;
  readonly internalPath = '/api/v1/event-session';
  readonly path = '/content-cms-external/api/v1/event-session';
  override readonly requestContentType = 'application/json';
}

/**
 * The instances are created once, when the module loads, and shared by all importers.
 */
export const DeleteArticleService = checkedApi(new CMSExtDeleteArticleServiceApi());
export const DeleteEventService = checkedApi(new CMSExtDeleteEventServiceApi());
export const DeleteEventSessionService = checkedApi(new CMSExtDeleteEventSessionServiceApi());
export const UpdateArticleService = checkedApi(new CMSExtUpdateArticleServiceApi());
export const UpdateEventService = checkedApi(new CMSExtUpdateEventServiceApi());
export const UpdateEventSessionService = checkedApi(new CMSExtUpdateEventSessionServiceApi());
