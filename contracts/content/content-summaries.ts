/*
 * Describes the paged lists of content and the three operations that return them. A request
 * combines the common filters with paging. On the way back, the body converter builds `data`,
 * whose `content` transform sends each item through a table that picks the class by `type`.
 * Articles and services arrive as full records, while events arrive as a flat summary without
 * their venues and sessions.
 */
import type { LocalDate, LocalTime } from '@js-joda/core';
import {
  ApiRecord,
  ArrayClassTransformer,
  extending,
  ListOf,
  LocalDateClassTransformer,
  LocalTimeClassTransformer,
  type QELLanguage,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
} from '../core';
import type { Category, TargetAudience } from './classification';
import type { ContentEventType } from './content-enumerations';
import {
  ArticleApiDomain,
  ContentFiltersApiDomain,
  ContentSummaryBaseApiDomain,
  convertByType,
  EServiceApiDomain,
  readBy,
} from './content-records';

/** An event in a list, with a summary of its venues and sessions. */
export class EventSummaryApiDomain extends extending(ContentSummaryBaseApiDomain)<EventSummaryApiDomain> {
  eventType?: ContentEventType;
  venueName?: string;
  /** Always present, because cards recognise events by this member. */
  isMultiLocation!: boolean;
  /**
   * Read from text such as '2024-05-01'. A `LocalDate` has no time or zone, so the day can't shift
   * with the device's time zone.
   */
  @Transform(LocalDateClassTransformer) startDate?: LocalDate;
  @Transform(LocalDateClassTransformer) endDate?: LocalDate;
  dateDesc?: string;
  @Transform(LocalTimeClassTransformer) startTime?: LocalTime;
  @Transform(LocalTimeClassTransformer) endTime?: LocalTime;
  isFullDay?: boolean;
  isMultiTime?: boolean;
  priceMin?: number;
  priceMax?: number;
  /** Shown instead of the price range. */
  priceDesc?: string;
}

export class ArticleSummaryApiDomain extends extending(ContentSummaryBaseApiDomain)<ArticleSummaryApiDomain> {
  articleUrl!: string;
}

/**
 * 'Guide' has no entry in the table below, so a guide can't be an item of the mixed lists in this
 * module.
 */
export class GuidesSummaryApiDomain extends extending(ContentSummaryBaseApiDomain)<GuidesSummaryApiDomain> {
  guideUrl!: string;
  /** The page that the app opens. */
  guideMobileUrl!: string;
  thumbnailUrl?: string;
}

/**
 * Articles in a list use `ArticleApiDomain`, not `ArticleSummaryApiDomain`. Keep this union in
 * step with the classes in the table below.
 */
export type ContentSummaryApiDomain = ArticleApiDomain | EventSummaryApiDomain | EServiceApiDomain;

export const transformContentSummaryApiDtoToDomain = convertByType<ContentSummaryApiDomain>({
  Benefit: ArticleApiDomain,
  Resource: ArticleApiDomain,
  Event: EventSummaryApiDomain,
  EService: EServiceApiDomain,
});
/**
 * Lets a missing item through as it is, so only an item that is present can fail for its type.
 */
export const ContentSummaryApiClassTransformer = readBy(transformContentSummaryApiDtoToDomain);

export class GetSummariesRequestApiDomain extends extending(ContentFiltersApiDomain)<GetSummariesRequestApiDomain> {
  /** Page numbers start at 0. */
  page?: number;
  size?: number;
  language?: QELLanguage;
  targetAudiences?: TargetAudience[];
  categories?: Category[];
  eventTypes?: ContentEventType[];
}

export class GetSummariesResponseDataApiDomain extends ApiRecord<GetSummariesResponseDataApiDomain> {
  /**
   * The array transform applies the item transform to each element and keeps their order. A single
   * item whose type isn't in the table, such as 'Guide', makes the reading of the whole page
   * throw.
   */
  @ListOf() @Transform(ArrayClassTransformer(ContentSummaryApiClassTransformer)) content!: ContentSummaryApiDomain[];
  /** Number of records on all pages. */
  totalRecords!: number;
}

export class GetSummariesResponseApiDomain extends ServiceResponseBodyApiDomain<GetSummariesResponseApiDomain> {
  @Type(() => GetSummariesResponseDataApiDomain) data!: GetSummariesResponseDataApiDomain;
}

/**
 * Shared by the three operations below, which differ only in their route. A change to a class or
 * converter here reaches all of them.
 */
const summaries = {
  Domain: { GetSummariesRequestApiDomain, GetSummariesResponseDataApiDomain, GetSummariesResponseApiDomain },
  Transformers: {
    transformGetSummariesRequestApiDomainToDto: toDto(GetSummariesRequestApiDomain),
    transformGetSummariesRequestApiDtoToDomain: toDomain(GetSummariesRequestApiDomain),
    transformGetSummariesResponseDataApiDomainToDto: toDto(GetSummariesResponseDataApiDomain),
    transformGetSummariesResponseApiDtoToDomain: toDomain(GetSummariesResponseApiDomain),
  },
} as const;

export const GetSummaries = { method: 'POST', route: '/content/api/v2/querySummaries', ...summaries } as const;

/** Returns summaries in the user's language. */
export const GetPreferredSummaries = {
  method: 'POST',
  route: '/content/api/v2/queryPreferredSummaries',
  ...summaries,
} as const;

/** Selects content by audiences and categories. */
export const GetFilteredSummaries = {
  method: 'POST',
  route: '/content/api/v1/queryFilteredSummaries',
  ...summaries,
} as const;
