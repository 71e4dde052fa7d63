import { fireEvent } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { type AppStateListener, qelAppState } from './app-state';

it('reports each change once, with the previous state, to the remaining listeners', () => {
  const seen: string[] = [];
  const listener: AppStateListener = (previous, next) => {
    seen.push(`${previous} ${next}`);
    qelAppState.removeChangeEventListener(listener);
  };
  const stays = vi.fn();
  qelAppState.addChangeEventListener(listener);
  qelAppState.addChangeEventListener(stays);
  qelAppState.startListeners();
  qelAppState.startListeners();
  for (const state of ['hidden', 'hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    fireEvent(document, new Event('visibilitychange'));
  }
  expect(seen).toEqual(['active background']);
  expect(stays.mock.calls).toEqual([
    ['active', 'background'],
    ['background', 'active'],
  ]);
  expect(qelAppState.currentState).toBe('active');
});
