import type { Unsubscribe } from './types';

/** Creates a list of listeners for one kind of event. A function that is added twice is called twice. */
export function createListeners<Event>() {
  const entries = new Set<(event: Event) => void>();
  return {
    get isEmpty() {
      return entries.size === 0;
    },
    add(listener: (event: Event) => void): Unsubscribe {
      const entry = (event: Event) => listener(event);
      entries.add(entry);
      return () => {
        entries.delete(entry);
      };
    },
    /** Calls all listeners. Those that are added or removed meanwhile only count from the next event on. */
    emit(event: Event): void {
      for (const entry of [...entries]) entry(event);
    },
  };
}
