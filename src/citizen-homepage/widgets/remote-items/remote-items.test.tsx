import { screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { Logger } from '@/base/logger';
import { featureConfig } from '@/config/feature-config';
import { Theme } from '@/design-system';
import * as actions from '@/navigation-action/handle-action';
import { answerRequests, press, renderScreen, type TestAnswer } from '@/testing';
import { QELCarousel } from './qel-carousel';
import { generateOnClickFunction, type RemoteHomeItem } from './remote-home-item';
import { SpecialCampaign } from './special-campaign';

vi.mock(import('@/base/environment'), async (importOriginal) => ({
  ...(await importOriginal()),
  carouselFamiliesContentUrl: 'families',
  carouselAAContentUrl: 'seniors',
}));

const item = (action: string, data: RemoteHomeItem['data']): RemoteHomeItem => ({ id: 'i1', action, data });
const english = { title: 'Grant', location: 'https://a.example/grant', imageUrl: 'en.png', passProps: { id: 1 } };

const hasNewNames = vi.spyOn(featureConfig, 'isScreenNameRefreshEnabled', 'get');
const handleAction = vi.spyOn(actions, 'handleAction').mockResolvedValue();
const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent').mockReturnValue();
beforeEach(() => {
  vi.clearAllMocks();
  hasNewNames.mockReturnValue(true);
});

it.each<[string, RemoteHomeItem, object | null]>([
  [
    'a web page',
    item('VIEW_WEB_VIEW', { EN: english }),
    { route: 'webViewModal', payload: { url: english.location }, webViewScreenName: 'external@.<chpCarousel.i1>' },
  ],
  ['a PDF', item('VIEW_PDF', { EN: english }), { route: 'pdfModal', payload: { url: english.location } }],
  [
    'a screen, with all its data from the Chinese version',
    item('NAVIGATE_TO', { EN: english, ZH: { location: 'events', navigationType: 'SHOW_MODAL' } }),
    { route: 'events', type: 'showModal', payload: {}, pageTitle: undefined },
  ],
  [
    'a screen with an unknown navigation type',
    item('NAVIGATE_TO', { EN: { ...english, navigationType: 'toString' } }),
    { type: 'push', payload: { id: 1 }, pageTitle: 'Grant' },
  ],
  ['nothing for an unknown action', item('DANCE', { EN: english }), null],
])('opens %s', (_, remoteItem, expected) => {
  vi.spyOn(Logger, 'error').mockReturnValue();
  const { action } = generateOnClickFunction(remoteItem, 'ZH', true, 'chpCarousel');
  if (expected) expect(action).toMatchObject(expected);
  else expect(action).toBeNull();
});

const draw = (widget: React.ReactNode) =>
  renderScreen({ citizenHomepage: { component: () => widget } }, 'citizenHomepage');

it('shows the banners for seniors after a retry, except for invalid ones', async () => {
  vi.spyOn(Logger, 'error').mockReturnValue();
  const banner = (id: string) => ({ ...item('VIEW_PDF', { EN: { ...english, imageAltText: id } }), id });
  const answers: TestAnswer[] = [
    { body: '<html>Log in to this network</html>' },
    { status: 500 },
    { body: [banner('walks'), { id: 'x', action: 'VIEW_PDF', data: { MS: english } }, null, banner('talks')] },
  ];
  const requests = answerRequests(() => answers.shift() ?? {});
  await draw(<QELCarousel theme={Theme.THEME_2} activeLanguage="TA" isSenior />);
  await press('Try again');
  await press('Try again');
  expect(requests.map(({ path }) => path)).toEqual(['seniors', 'seniors', 'seniors']);
  await press('2 of 2 talks', 'link');
  const names = { content_type: 'carousel', section: 'CAROUSEL' };
  expect(logEvent).toHaveBeenCalledWith('select_content', { ...names, item_id: 'talks', item_index: '1' });
  expect(handleAction).toHaveBeenCalledWith(expect.objectContaining({ route: 'pdfModal' }));
});

it.each<[string, TestAnswer, string[]]>([
  [
    "a campaign in English if the user's language is missing",
    { body: { title: { EN: 'Homes' }, items: [{ id: 1, data: { EN: { message: 'Keys' } } }] } },
    ['Homes', 'Keys'],
  ],
  ['no campaign without items', { body: { title: { EN: 'Homes' }, items: [] } }, []],
  ['no campaign if none is running', { body: [] }, []],
  ['no campaign without a document', { body: '' }, []],
  ['a retry if the answer is an HTML page', { body: '<html>' }, ['Something went wrong']],
])('shows %s', async (_, answer, expected) => {
  vi.spyOn(Logger, 'error').mockReturnValue();
  answerRequests(() => answer);
  await draw(<SpecialCampaign activeLanguage="MS" />);
  expect(['Homes', 'Keys', 'Something went wrong'].filter((text) => screen.queryByText(text))).toEqual(expected);
});
