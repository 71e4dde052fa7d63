import { ArticleApiDomain } from '@contracts/content/content-records';
import { EventSummaryApiDomain } from '@contracts/content/content-summaries';
import { buildContentSummary, buildGuide } from '@contracts/factories/content/mobile-content';
import { screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { injectReducer, store } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import { UserBoundEventsReducer } from '@/content/Events/events-slice';
import * as webViews from '@/navigation/helpers/navigate-to-web-view';
import { LoadState } from '@/shared/loads/load-state';
import { answerRequests, currentPage, press, pressRetry, renderScreen, type TestAnswer } from '@/testing';
import { latestListParts } from './latest-content-list';
import {
  TrackedContentHorizontalScrollSection,
  type TrackedContentHorizontalScrollSectionProps,
} from './tracked-content-horizontal-scroll-section';

const { LOADING, DONE, ERROR } = LoadState;
const onRefresh = vi.fn();
const part = (state: LoadState | undefined) => (state === undefined ? undefined : { state, onRefresh });

const tax = new ArticleApiDomain({ id: '42', type: 'Resource', title: 'Tax', articleUrl: 'https://a.example/tax' });
const guide = buildGuide({ id: '43', title: 'Moving', guideMobileUrl: 'https://a.example/moving' });
const fair = buildContentSummary({ id: '7', title: 'Fair', venueName: 'Market', startDate: '2024-05-01' }, false);

const analytics = { contentType: 'EXPLORE_SECTION', recSectionType: 'REC', latestSectionType: 'LATEST' };

const draw = (props: Partial<TrackedContentHorizontalScrollSectionProps>) =>
  renderScreen(
    {
      explorePage: {
        component: () => (
          <TrackedContentHorizontalScrollSection
            title="For you"
            sectionSubtitle="Chosen today"
            contentTitle="Latest articles"
            handleSeeAll={() => {}}
            items={[tax, guide, fair]}
            analytics={analytics}
            {...props}
          />
        ),
      },
    },
    'explorePage',
  );

const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent').mockReturnValue();
const openWeb = vi.spyOn(webViews, 'navigateToWebView').mockResolvedValue();
beforeEach(() => {
  vi.clearAllMocks();
  injectReducer({ events: UserBoundEventsReducer });
});

const buttons = () => screen.queryAllByRole('button').map((it) => it.getAttribute('aria-label') ?? it.textContent);
const cards = ['Tax', 'Moving', '1 May 2024, Fair, Market'];

it.each<[string, LoadState | undefined, LoadState | undefined, string[], string[]]>([
  [
    'recommendations and latest contents',
    DONE,
    DONE,
    ['For you', 'Chosen today', 'Latest articles'],
    [...cards, 'Tax', 'View all'],
  ],
  ['one part that is still loading', DONE, LOADING, [], []],
  [
    'no separate state for the latest contents',
    DONE,
    undefined,
    ['For you', 'Chosen today', 'Latest articles'],
    [...cards, 'Tax', 'View all'],
  ],
  [
    'recommendations that failed to load',
    ERROR,
    DONE,
    ['For you', 'Chosen today', 'Latest articles'],
    ['Refresh', 'Tax', 'View all'],
  ],
  [
    'latest contents that failed to load',
    DONE,
    ERROR,
    ['For you', 'Chosen today', 'Latest articles'],
    [...cards, 'Refresh'],
  ],
  ['both parts failed', ERROR, ERROR, ['For you'], ['Refresh']],
])('shows a section with %s', async (_, recommended, latest, texts, expected) => {
  await draw({ latestContents: [tax], status: { recommended: part(recommended), latest: part(latest) } });
  const shown = ['For you', 'Chosen today', 'Latest articles'].filter((text) => screen.queryByText(text));
  expect([shown, buttons()]).toEqual([texts, expected]);
});

it('offers "View all" without a list of latest contents, as soon as the recommendations have loaded', () => {
  expect(latestListParts({ recommended: part(DONE) }, 0)).toMatchObject({ hasList: false, canSeeAll: true });
  expect(latestListParts({}, 2)).toMatchObject({ hasList: true, canSeeAll: false });
});

it('keeps the latest contents when only the recommendations have failed', () => {
  expect(latestListParts({ recommended: part(ERROR) }, 2)).toMatchObject({ isEmpty: false, hasList: true });
  expect(latestListParts({ recommended: part(ERROR) }, 0)).toMatchObject({ isEmpty: true });
});

it('opens articles and guides as web pages, and logs where they were pressed', async () => {
  const refreshed = vi.spyOn(featureConfig, 'isScreenNameRefreshEnabled', 'get').mockReturnValue(true);
  await draw({});
  await press('Moving');
  refreshed.mockReturnValue(false);
  await press('Tax');
  const options = { canLinkOut: true, startInLoading: true };
  expect(openWeb.mock.calls).toEqual([
    ['Moving', guide.guideMobileUrl, { ...options, screenName: 'external@.<content.guides.43>' }],
    ['Tax', tax.articleUrl, { ...options, screenName: 'content@.articles.42' }],
  ]);
  const event = { content_type: 'guides', item_id: '43', section: 'REC', item_index: '1' };
  expect(logEvent).toHaveBeenCalledWith('select_content', event);
});

const details = { data: { id: '7', type: 'Event', title: 'Fair', eventVenues: [] } };

it.each<[string, boolean, TestAnswer, string]>([
  ['at one place', false, details, 'eventDetails'],
  ['at several places', true, details, 'eventLocations'],
  ['that is no longer available', false, { body: {} }, 'eventNoLongerAvailablePage'],
])('opens an event %s', async (_, isMultiLocation, answer, page) => {
  answerRequests(() => answer);
  await draw({ items: [new EventSummaryApiDomain({ ...fair, isMultiLocation })] });
  await press(/Fair/);
  expect(currentPage()).toBe(page);
});

it('opens an event after a retry, but logs the tap only once', async () => {
  const answers = [{ status: 500 }, details];
  answerRequests(() => answers.shift() ?? {});
  await draw({});
  await press(/Fair/);
  expect(currentPage()).toBe('genericErrorPage');
  await pressRetry();
  expect([currentPage(), store.getState().events?.eventDetail?.id]).toEqual(['eventDetails', '7']);
  expect(logEvent).toHaveBeenCalledOnce();
});
