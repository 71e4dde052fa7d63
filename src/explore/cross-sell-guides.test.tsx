import type { VariantType } from '@contracts/personalise/experiment/common';
import { render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { store } from '@/base/store';
import { Theme } from '@/design-system';
import * as webViews from '@/navigation/helpers/navigate-to-web-view';
import { userProfileActions } from '@/profile/user-profile-slice';
import { answerRequests, press, settled, signInAs, type TestAnswer, TestFrame } from '@/testing';
import { XSellGuidesRecSection } from './cross-sell-guides';

const openWeb = vi.spyOn(webViews, 'navigateToWebView').mockResolvedValue();
const logged = vi.spyOn(AnalyticsLogger, 'logEvent').mockReturnValue();
beforeEach(() => void vi.clearAllMocks());

const guide = { id: '1', type: 'Guide', title: 'Moving', guideUrl: '', guideMobileUrl: 'https://a.example/moving' };

async function draw(variantType: VariantType | undefined, answer: TestAnswer) {
  await signInAs('parent');
  const entry = variantType && { id: 1, variantType, experimentType: 'X_SELL_GUIDE_REC' as const };
  store.dispatch(userProfileActions.updateProfileWithSideEffects({ experiments: { X_SELL_GUIDE_REC: entry } }));
  logged.mockClear();
  answerRequests(() => answer);
  render(<XSellGuidesRecSection theme={Theme.THEME_1} />, { wrapper: TestFrame });
  await settled();
  return screen.queryAllByRole('button').map((it) => it.getAttribute('aria-label') ?? it.textContent);
}

const banner = 'Discover government services and information. Find out more';

it.each<[string, VariantType | undefined, TestAnswer, string[]]>([
  ['guides', 'CONTROL', { data: { guides: [guide] } }, ['Moving', 'View all guides']],
  ['only the link to all guides if there are none', 'CONTROL', { data: { guides: [] } }, ['View all guides']],
  ['nothing if the guides fail to load', 'CONTROL', { status: 500 }, []],
  ['a banner in the test variant, even without guides', 'TEST', { status: 500 }, [banner]],
  ['nothing in the variant "NULL"', 'NULL', { data: { guides: [guide] } }, []],
  ['nothing outside of the experiment', undefined, { data: { guides: [guide] } }, []],
])('shows %s', async (_, variant, answer, buttons) => {
  expect(await draw(variant, answer)).toEqual(buttons);
});

it("logs the first tap once, after the guide's own event", async () => {
  await draw('CONTROL', { data: { guides: [guide] } });
  await press('Moving');
  await press('View all guides');
  const chosen = logged.mock.calls.filter(([name]) => name === 'select_content').map(([, it]) => it.content_type);
  expect(chosen).toEqual(['guides', 'xsell_guide_rec', 'see_all_button']);
  expect(openWeb.mock.calls.map(([, address]) => address)).toEqual([
    guide.guideMobileUrl,
    expect.stringMatching(/\/guides$/),
  ]);
});
