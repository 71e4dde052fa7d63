/*
 * Checks the tab bar's visibility in the store while a page that pushes a modal on mount is
 * visited and then left for the homepage. Both steps share one rendered app, so the second starts
 * from the state the first has left.
 */
import { act } from '@testing-library/react';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { expect, it } from 'vitest';
import { bottomNavSelectors } from '@/base/bottom-nav-slice';
import { rootNavigation } from '@/base/navigation-ref';
import { navigateToRoute } from '@/base/root-routes';
import { store } from '@/base/store';
import { renderScreen, settled } from '@/testing';
import { withShowBottomTabOnFocus } from './bottom-tab-pages';

function PageWithIntroduction() {
  useEffect(() => rootNavigation().push('basicModal', { modalContents: <Text>Introduction</Text> }), []);
  return null;
}

it('shows the tab bar when the user returns from a modal that has opened together with its page', async () => {
  const home = withShowBottomTabOnFocus(() => null);
  // Only the homepage is wrapped, so `benefitsList` doesn't ask for the bar itself.
  const screens = { citizenHomepage: { component: home }, benefitsList: { component: PageWithIntroduction } };
  await renderScreen(screens, 'citizenHomepage');
  for (const [route, isShown] of [
    ['benefitsList', false],
    ['citizenHomepage', true],
  ] as const) {
    act(() => navigateToRoute(route));
    // The bar appears only after transitions have ended, so the store is read once these have
    // settled.
    await settled();
    expect(bottomNavSelectors.getBottomTabVisbility(store.getState())).toBe(isShown);
  }
});
