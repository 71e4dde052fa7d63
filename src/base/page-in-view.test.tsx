import { act } from '@testing-library/react';
import { useEffect } from 'react';
import { beforeEach, expect, it } from 'vitest';
import { renderScreen, settled } from '@/testing';
import { rootNavigation } from './navigation-ref';
import { rememberPage } from './page-in-view';
import { navigateBack, navigateToRoute, resetToMainBottomTabs } from './root-routes';

let isInView: (() => boolean) | undefined;

/** Calls `rememberPage` while it mounts, before the navigators above it know the page. */
function Page() {
  useEffect(() => {
    isInView ??= rememberPage();
  }, []);
  return null;
}

async function go(move: () => void) {
  act(move);
  await settled();
  return isInView?.();
}

beforeEach(async () => {
  isInView = undefined;
  await renderScreen({ citizenHomepage: { component: Page } }, 'appStart');
});

const webLogin = { url: 'https://a.es', onLoginSuccess: () => {} };
const modal = { screenName: 'login', modalContents: <p>Log in</p> };

it.each([
  ['a page above it', () => navigateToRoute('articles'), navigateBack, false],
  ['a modal', () => rootNavigation().push('basicModal', modal), navigateBack, false],
  ['another tab', () => navigateToRoute('explorePage'), () => navigateToRoute('citizenHomepage'), false],
  ['its error page', () => navigateToRoute('genericErrorPage'), navigateBack, true],
  ['a web page to log in on', () => navigateToRoute('webViewPage', webLogin), navigateBack, false],
])('knows whether the user is still on the page after %s has opened', async (_, leave, comeBack, isStillThere) => {
  expect(await go(resetToMainBottomTabs)).toBe(true);
  expect(await go(leave)).toBe(isStillThere);
  expect(await go(comeBack)).toBe(true);
});

it('counts the same page, if it is opened again, as another one', async () => {
  expect(await go(resetToMainBottomTabs)).toBe(true);
  expect(await go(resetToMainBottomTabs)).toBe(false);
});
