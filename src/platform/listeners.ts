import type { Unsubscribe } from './types';

/** Everyone who wants to hear of one kind of event. A function that is added twice hears twice. */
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
    /** Those who are added or removed meanwhile don't count. */
    tell(event: Event): void {
      for (const entry of [...entries]) entry(event);
    },
  };
}
