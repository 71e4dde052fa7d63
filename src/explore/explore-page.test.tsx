/*
 * Renders the explore page with faked answers and checks which requests a retry sends, the
 * language in the request bodies, which sections appear, and what a tap on "View all" does. The
 * answers are chosen from the path and the content type of each request, so a test can let a
 * single row fail or stay empty. Where requests are compared, the list is emptied after the first
 * render, so that only the later ones count. A parent is signed in before each test.
 */
import { act, screen, within } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { store } from '@/base/store';
import { updateProfileWithSideEffects } from '@/profile/user-profile-slice';
import * as position from '@/shared/device/position';
import { answerRequests, currentPage, press, renderScreen, settled, signInAs, signOut } from '@/testing';
import { explorePageScreens } from './explore-screens';

vi.spyOn(position, 'getCurrentLocation').mockResolvedValue(null);
const logged = vi.spyOn(AnalyticsLogger, 'logEvent').mockReturnValue();

const LATEST = 'queryPreferredSummaries';
const RECOMMENDED = 'query/api/v1/content';

interface Asked {
  type: [string];
}
const typeOf = (body: unknown) => (body as Asked).type[0];
const one = (body: unknown, title: string) => ({
  data: { content: [{ id: title, type: typeOf(body), title, articleUrl: 'https://a.example' }], totalRecords: 1 },
});

const section = (kind: string) => within(screen.getByTestId(`explorepage-section-${kind}`));
/**
 * Keeps the order of this list, not the order on the screen.
 */
const titles = () => ['Government schemes', 'Events', 'Articles'].filter((title) => screen.queryByText(title));

beforeEach(() => signInAs('parent'));

it('retries only the failed requests of a section', async () => {
  const failing = new Set([`${LATEST} Resource`, `${LATEST} Benefit`, `${RECOMMENDED} Benefit`]);
  const requests = answerRequests(({ path, body }) => {
    const name = `${path.includes(LATEST) ? LATEST : RECOMMENDED} ${typeOf(body)}`;
    // `delete` returns true only while the name is still in the set. So each listed request fails
    // once, and its retry succeeds.
    return failing.delete(name) ? { status: 500 } : one(body, name);
  });
  await renderScreen(explorePageScreens, 'explorePage');
  requests.length = 0;
  // `splice(0)` also empties the list, so each call returns only the requests made since the
  // previous call.
  const asked = () => requests.splice(0).map(({ path, body }) => `${path.split('/').at(-1)} ${typeOf(body)}`);

  section('article').getByText('Refresh').click();
  await settled();
  expect(asked()).toEqual([`${LATEST} Resource`]);
  expect(section('article').getByText(`${LATEST} Resource`)).toBeTruthy();

  section('govScheme').getByText('Refresh').click();
  await settled();
  // Both rows of this section have failed, and the one "Refresh" button reloads both.
  expect(asked().sort()).toEqual(['content Benefit', `${LATEST} Benefit`]);
  expect(screen.queryByText('Refresh')).toBeNull();
});

it('loads its contents in the language that the user has just chosen', async () => {
  const requests = answerRequests(({ body }) => one(body, 'Family grant'));
  await renderScreen(explorePageScreens, 'explorePage');
  requests.length = 0;
  act(() => void store.dispatch(updateProfileWithSideEffects({ language: 'MS' })));
  await settled();
  // Five requests: two rows each for schemes and articles, and one for events.
  expect(requests.map(({ body }) => body)).toEqual(Array(5).fill(expect.objectContaining({ language: 'MS' })));
});

it('hides empty sections, and shows guests only the latest contents', async () => {
  answerRequests(({ body }) => (typeOf(body) === 'Resource' ? { data: { content: [] } } : one(body, 'Family grant')));
  await renderScreen(explorePageScreens, 'explorePage');
  expect(titles()).toEqual(['Government schemes', 'Events']);
  await signOut();
  await settled();
  // Events have no row of latest contents, so nothing is left of that section for a guest.
  expect(titles()).toEqual(['Government schemes']);
  expect(section('govScheme').getAllByText('Family grant')).toHaveLength(1);
});

it('opens the full list, and logs the tap', async () => {
  // Only schemes get content, which leaves a single "View all" button to press.
  answerRequests(({ body }) => (typeOf(body) === 'Benefit' ? one(body, 'Family grant') : { data: { content: [] } }));
  await renderScreen(explorePageScreens, 'explorePage');
  await press('View all');
  expect(currentPage()).toBe('governmentSchemes');
  const button = 'see_all_button';
  const event = { content_type: button, item_id: button, section: 'EXPLORE_GOV_SCHEMES' };
  expect(logged).toHaveBeenCalledWith('select_content', event);
});
