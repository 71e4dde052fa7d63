import { useEffect, useEffectEvent, useState } from 'react';
import { LoadState } from '@/shared/loads/load-state';
import { newestOnly } from '@/shared/loads/newest-only';

interface WidgetLoad<T> {
  load: () => Promise<T>;
  logFailure: (error: unknown) => void;
  /** What the answer depends on: another text loads anew. */
  subject?: string;
}

/** What a widget loads by itself. While it loads anew, and after a failure, the last answer is still there. */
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
