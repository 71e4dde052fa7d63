import { useEffect, useEffectEvent, useState } from 'react';
import { attempt } from '@/base/attempt';

/** Loads a value once, when the component mounts. Undefined until then, and after a failure, which is only logged. */
export function useLoaded<T>(what: string, load: () => T | Promise<T>): T | undefined {
  const [value, setValue] = useState<T>();
  const start = useEffectEvent(async () => {
    const loaded = await attempt(`Loading ${what}`, load);
    setValue(() => loaded);
  });
  useEffect(() => void start(), []);
  return value;
}
