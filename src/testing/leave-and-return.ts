import { fireEvent } from '@testing-library/react';
import { vi } from 'vitest';
import { qelAppState } from '@/platform/app-state';
import { settled } from './settled';

/** Puts the app into the background and back into the foreground. */
export async function leaveAndReturn(): Promise<void> {
  qelAppState.startListeners();
  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    fireEvent(document, new Event('visibilitychange'));
  }
  await settled();
}
