import { LocalDate } from '@js-joda/core';
import type { ContentApiDomain } from '../../content/content-details';
import type { ContentType } from '../../content/content-enumerations';
import {
  ArticleApiDomain,
  type ContentSummaryBaseApiDomain,
  EServiceApiDomain,
  EventApiDomain,
  GuideApiDomain,
} from '../../content/content-records';
import { type ContentSummaryApiDomain, EventSummaryApiDomain } from '../../content/content-summaries';
import { isMissing, NavigationAction, plainToInstance } from '../../core';
import { fallBackTo, type Overrides } from '../overrides';
import { SampleUrls } from '../sample-values';
import { buildVenues, type FillFlag, sampleEndDate, sampleTimes } from './event-venues';

const sampleContent = (name: string, type: ContentType, imageURL: string): ContentSummaryBaseApiDomain => ({
  id: `${name} id`,
  type,
  title: `${name} title`,
  summary: `${name} summary`,
  imageURL,
  targetAudiences: ['Young children', 'Babies'],
  categories: ['Health'],
  topics: ['Schemes', 'Further education'],
  source: 'interwebs',
  contributor: 'anonymous',
});
const sampleEvent = () => sampleContent('event', 'Event', SampleUrls.summaryImage);

const buildArticle = (given: object) =>
  new ArticleApiDomain(
    fallBackTo<ArticleApiDomain>(
      {
        ...sampleContent('resource', 'Resource', SampleUrls.articleImage),
        contentId: 'resource content id',
        articleUrl: SampleUrls.articlePage,
      },
      given,
    ),
  );

const buildEservice = (given: object) =>
  new EServiceApiDomain({
    ...fallBackTo<EServiceApiDomain>(sampleContent('eservice', 'EService', SampleUrls.summaryImage), given),
    contentId: 'contentId',
    eserviceGroupId: 'group-1',
    eserviceSubGroupId: 'sub-group-1',
    currentStatus: 'SHOW',
    action: new NavigationAction({
      pageTitle: 'Apply for WKZ loan eligibility',
      payload: { url: SampleUrls.eservicePage },
      route: 'webViewModal',
      viewType: 'mobile',
    }),
  });

function buildEventSummary(given: Overrides<EventSummaryApiDomain>, isFilled: FillFlag) {
  // A given venue name is used even if it is null, because that means several venues.
  const venueName = 'venueName' in given ? given.venueName : isFilled ? 'event venue' : undefined;
  const samples: Partial<EventSummaryApiDomain> = {
    ...sampleEvent(),
    eventType: 'Performance',
    isMultiLocation: !venueName,
    startDate: LocalDate.now(),
    isFullDay: false,
    isMultiTime: false,
    priceMin: 10,
    priceMax: 20,
    ...(isFilled && {
      ...sampleTimes(),
      endDate: sampleEndDate(),
      dateDesc: 'Quite a few times lor',
      priceDesc: 'Up to you lor',
    }),
  };
  return plainToInstance(EventSummaryApiDomain, { ...fallBackTo(samples, given), venueName });
}

function buildEvent(given: Overrides<EventApiDomain>, isFilled: FillFlag) {
  const samples: Partial<EventApiDomain> = {
    ...sampleEvent(),
    contentId: 'event content id',
    eventType: 'Performance',
    ...(isFilled && {
      allowBulkBooking: false,
      eventSessionStatusUrl: 'some eventSessionStatusUrl',
      bookingUrl: 'some bookingUrl',
    }),
  };
  return new EventApiDomain({ ...fallBackTo(samples, given), eventVenues: buildVenues(given.eventVenues, isFilled) });
}

const isArticle = ({ type }: { type?: unknown }) => type === 'Benefit' || type === 'Resource';

/** Builds an item of a content list. This is an event, unless `overrides` has another type. */
export function buildContentSummary(
  overrides: Overrides<EventSummaryApiDomain> | Overrides<ArticleApiDomain> | Overrides<EServiceApiDomain> = {},
  isFilled: FillFlag = true,
): ContentSummaryApiDomain {
  if (isArticle(overrides)) {
    const { contentId, ...summary } = buildArticle(overrides);
    return summary;
  }
  return overrides.type === 'EService' ? { ...buildEservice(overrides) } : buildEventSummary(overrides, isFilled);
}

/** Builds a complete event or article. Members without a value are removed, unless `isFilled` is null. */
export function buildContent(
  overrides: Overrides<EventApiDomain> | Overrides<ArticleApiDomain> = {},
  isFilled: FillFlag = true,
): ContentApiDomain {
  const content = isArticle(overrides) ? buildArticle(overrides) : buildEvent(overrides, isFilled);
  if (isFilled === null) return content;
  return Object.fromEntries(Object.entries(content).filter(([, value]) => !isMissing(value))) as ContentApiDomain;
}

/** Unlike the other builders, this one also uses empty overrides. */
export const buildGuide = (overrides?: Partial<GuideApiDomain>): GuideApiDomain =>
  new GuideApiDomain({
    ...sampleContent('resource', 'Guide', SampleUrls.articleImage),
    contentId: 'resource content id',
    guideUrl: SampleUrls.articlePage,
    guideMobileUrl: SampleUrls.articlePage,
    thumbnailUrl: SampleUrls.articlePage,
    ...overrides,
  });
