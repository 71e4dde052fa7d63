import { AppState } from 'react-native';

export type AppStateName = 'active' | 'background' | 'inactive';
/** `previous` is undefined when the previous state is unknown. */
export type AppStateListener = (previous: AppStateName | undefined, next: AppStateName) => void;

const known = (state: string | null | undefined): AppStateName | undefined =>
  state === 'active' || state === 'background' || state === 'inactive' ? state : undefined;

class QelAppState {
  currentState = known(AppState.currentState);
  private listeners: AppStateListener[] = [];
  private isListening = false;

  /** Starts to follow the system's app state. Further calls are no-ops. */
  startListeners(): void {
    if (this.isListening) return;
    this.isListening = true;
    this.currentState = known(AppState.currentState);
    AppState.addEventListener('change', (state) => {
      const next = known(state);
      if (!next || next === this.currentState) return;
      const previous = this.currentState;
      this.currentState = next;
      for (const listener of [...this.listeners]) listener(previous, next);
    });
  }

  addChangeEventListener(listener: AppStateListener): void {
    this.listeners.push(listener);
  }

  removeChangeEventListener(listener: AppStateListener): void {
    this.listeners = this.listeners.filter((other) => other !== listener);
  }
}

export const qelAppState = new QelAppState();

/** Calls `act` now or, if the app is in the background, when the user returns. */
export function inForeground(act: () => void): void {
  if (AppState.currentState !== 'background') {
    act();
    return;
  }
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    subscription.remove();
    act();
  });
}
