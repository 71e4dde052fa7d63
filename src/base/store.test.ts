import { createElement, createRef } from 'react';
import { describe, expect, it } from 'vitest';
import { bottomNavSelectors, setBottomTabVisbility } from './bottom-nav-slice';
import { registerBottomTabBar, waitForBottomTabToHide } from './bottom-tab-hiding';
import { commonSelectors, dismissGlobalModal, showGlobalModal } from './common-slice';
import { defaultConfigCatKeys, updateConfigCatKeys } from './config-cat-slice';
import { hasUserChanged, login, logout } from './global-actions';
import { StartPageReducer, startPageSelectors, toggleAnimationFinish } from './start-page-slice';
import { dispatchTogether, injectReducer, store } from './store';

describe('the store', () => {
  it('keeps the state of all slices when one is injected, even for the second time', () => {
    expect(startPageSelectors.animationFinish(store.getState())).toBeUndefined();
    store.dispatch(setBottomTabVisbility(false));
    injectReducer({ startPage: StartPageReducer });
    store.dispatch(toggleAnimationFinish(true));
    injectReducer({ startPage: StartPageReducer });
    expect(startPageSelectors.animationFinish(store.getState())).toBe(true);
    expect(bottomNavSelectors.getBottomTabVisbility(store.getState())).toBe(false);
    store.dispatch(setBottomTabVisbility(true));
  });

  it('keeps a stack of modals, without changing or freezing their elements', () => {
    const ref = createRef<{ focus(): void }>();
    const bottom = createElement('i', { ref });
    store.dispatch(dismissGlobalModal());
    expect(commonSelectors.isGlobalModalShowing(store.getState())).toBe(false);
    store.dispatch(showGlobalModal(bottom));
    store.dispatch(showGlobalModal('top'));
    store.dispatch(dismissGlobalModal());
    expect(commonSelectors.globalModalChildren(store.getState())).toEqual([bottom]);
    expect(commonSelectors.globalModalChildren(store.getState())?.[0]).toBe(bottom);
    expect(Object.isFrozen(ref)).toBe(false);
  });

  it('notifies its subscribers once of several actions', () => {
    const seen: unknown[] = [];
    const stop = store.subscribe(() => seen.push(commonSelectors.globalModalChildren(store.getState())));
    dispatchTogether(store.dispatch, dismissGlobalModal(), showGlobalModal('first'), showGlobalModal('second'));
    stop();
    expect(seen).toEqual([['first', 'second']]);
  });

  it('replaces all flags on an update', () => {
    const { NESTORA_MODAL: _, ...rest } = defaultConfigCatKeys;
    store.dispatch({ type: updateConfigCatKeys.type, payload: { ...rest, OTHER: 'x', loaded: false } });
    const flags = store.getState().configCatKeys;
    expect(flags).toMatchObject({ OTHER: 'x', loaded: true });
    expect(flags).not.toHaveProperty('NESTORA_MODAL');
  });
});

it.each([
  [logout(), true],
  [login(false), true],
  [{ type: 'login' }, true],
  [login(true), false],
  [{ type: 'other' }, false],
])('%j drops the data of the previous user: %s', (action, expected) => {
  expect(hasUserChanged(action)).toBe(expected);
});

describe('waitForBottomTabToHide', () => {
  it('waits until a mounted bar is hidden or unmounted', () => {
    const calls: string[] = [];
    waitForBottomTabToHide(() => calls.push('no bar'));
    expect(calls).toEqual(['no bar']);

    const unregister = registerBottomTabBar();
    waitForBottomTabToHide(() => calls.push('hidden'));
    expect(bottomNavSelectors.getShouldShowBottomTab(store.getState())).toBe(false);
    expect(calls).toEqual(['no bar']);
    store.dispatch(setBottomTabVisbility(false));
    store.dispatch(setBottomTabVisbility(true));
    store.dispatch(setBottomTabVisbility(false));
    expect(calls).toEqual(['no bar', 'hidden']);

    store.dispatch(setBottomTabVisbility(true));
    waitForBottomTabToHide(() => calls.push('gone'));
    unregister();
    expect(calls).toEqual(['no bar', 'hidden', 'gone']);
  });
});
