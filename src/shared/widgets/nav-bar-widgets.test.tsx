import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { afterEach, expect, it, vi } from 'vitest';
import { navigationRef } from '@/base/navigation-ref';
import { translateContext } from '@/i18n/translate';
import { BottomTabsKeys } from '@/i18n/translation-keys';
import { NavBarTitle } from './nav-bar-title';
import { NavBarButton } from './nav-bar-widgets';

// The icon fonts use this class when they search the style sheets, and the test environment lacks it.
vi.stubGlobal('CSSFontFaceRule', class {});

const languages = configureStore({
  reducer: (state: unknown, action: { type: string; language?: string }) =>
    action.type === 'language' ? { profile: { userProfile: { language: action.language } } } : (state ?? {}),
});

const draw = (element: ReactElement) => {
  const { rerender, container } = render(<Provider store={languages}>{element}</Provider>);
  return { container, redraw: (next: ReactElement) => rerender(<Provider store={languages}>{next}</Provider>) };
};

afterEach(() => {
  vi.restoreAllMocks();
  languages.dispatch({ type: 'language', language: 'EN' });
});

it('shows a back button by default', () => {
  const goBack = vi.spyOn(navigationRef, 'goBack').mockImplementation(() => {});
  vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  vi.spyOn(navigationRef, 'canGoBack').mockReturnValue(true);
  const { container, redraw } = draw(<NavBarButton />);
  fireEvent.click(screen.getByRole('button', { name: 'back' }));
  expect(goBack).toHaveBeenCalledOnce();
  redraw(<NavBarButton hideButton />);
  expect(container.textContent).toBe('');
  expect(screen.queryByRole('button')).toBeNull();
});

it.each([
  [<NavBarButton key="1" iconButton={{ name: 'arrow-back-ios' }} />, 'back', 'navbar-button-arrow-back-ios'],
  [<NavBarButton key="2" iconButton={{ name: 'bookmark-outline' }} />, 'bookmark', 'navbar-button-bookmark-outline'],
  [<NavBarButton key="3" iconButton={{}} hideButton />, '', 'navbar-icon-button'],
  [<NavBarButton key="4" textButton={{ text: 'All Done' }} />, 'All Done', 'navbar-text-button-all done'],
  [<NavBarButton key="5" textButton={{ text: '' }} />, '', 'navbar-text-button'],
  [<NavBarButton key="6" iconButton={{ name: 'search' }} accessibilityLabel="Find" />, 'Find', 'navbarItem'],
])('gives its buttons test ids, and labels for screen readers, case %#', (button, name, testID) => {
  draw(button);
  expect(screen.getByRole('button', { name }).dataset.testid).toBe(testID);
});

it('translates a title again when the language changes, and keeps the last text if the key becomes empty', () => {
  const key = BottomTabsKeys.tabHome;
  const { container, redraw } = draw(<NavBarTitle translation title={key} />);
  expect(container.textContent).toBe(translateContext(key, 'EN'));
  act(() => {
    languages.dispatch({ type: 'language', language: 'ZH' });
  });
  expect(container.textContent).toBe(translateContext(key, 'ZH'));
  redraw(<NavBarTitle translation />);
  expect(container.textContent).toBe(translateContext(key, 'ZH'));
  redraw(<NavBarTitle title={key} />);
  expect(container.textContent).toBe(key);
});
