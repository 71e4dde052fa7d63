import { useEffect, useEffectEvent, useState } from 'react';
import { LoadState } from '@/shared/loads/load-state';
import { newestOnly } from '@/shared/loads/newest-only';

interface WidgetLoad<T> {
  load: () => Promise<T>;
  logFailure: (error: unknown) => void;
  /** Cache key: a new value triggers a new request. */
  subject?: string;
}

/** Loads the data of a widget. The last answer stays available during a reload and after a failure. */
export function useWidgetLoad<T>({ load, logFailure, subject }: WidgetLoad<T>) {
  const [progress, setProgress] = useState<{ loadState: LoadState; answer?: T }>({ loadState: LoadState.LOADING });
  const [newest] = useState(newestOnly);

  async function reload(): Promise<void> {
    setProgress(({ answer }) => ({ answer, loadState: LoadState.LOADING }));
    try {
      const loaded = await newest(load);
      if (loaded) setProgress({ answer: loaded.value, loadState: LoadState.DONE });
    } catch (error) {
      logFailure(error);
      setProgress(({ answer }) => ({ answer, loadState: LoadState.ERROR }));
    }
  }
  const loadSubject = useEffectEvent((_subject?: string) => void reload());
  useEffect(() => loadSubject(subject), [subject]);
  return { ...progress, reload };
}
