import { fetchWithin } from './fetch-within';
import { settings } from './settings';

type CollectedEntry = { kind: string; name: string; params: Record<string, unknown>; at: string };

const BATCH_SIZE = 20;
const BATCH_PAUSE = 5_000;
const LONGEST_PAUSE = 5 * 60_000;
const MOST_KEPT = 500;
const ANSWER_LIMIT = 30_000;

function toText(entry: CollectedEntry): string {
  try {
    return JSON.stringify(entry);
  } catch {
    // Parameters that can't be serialised, such as circular ones, must not block the other entries.
    return JSON.stringify({ ...entry, params: {} });
  }
}

/**
 * Collects entries and sends them in small batches. A batch that fails is sent again after a growing pause, in the same
 * order. A batch that the collector rejects is dropped, so that it can't block the rest. Never throws.
 */
export function createCollector(address: string) {
  const waiting: string[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;
  let sending = false;
  let failures = 0;

  const schedule = (pause: number) => {
    if (timer) return;
    timer = setTimeout(() => {
      timer = undefined;
      void send();
    }, pause);
  };

  async function send(): Promise<void> {
    if (sending || waiting.length === 0) return;
    sending = true;
    const batch = waiting.splice(0, BATCH_SIZE);
    try {
      const answer = await fetchWithin(ANSWER_LIMIT, `${address}/collect`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: `[${batch.join()}]`,
      });
      if (answer.status >= 500 || answer.status === 408 || answer.status === 429) throw new Error(`${answer.status}`);
      failures = 0;
    } catch {
      failures += 1;
      waiting.unshift(...batch);
    }
    sending = false;
    if (waiting.length > 0) schedule(Math.min(BATCH_PAUSE * 2 ** failures, LONGEST_PAUSE));
  }

  return {
    collect(kind: string, name: string, params: Record<string, unknown> = {}, urgent = false): void {
      if (!address) {
        if (__DEV__) console.debug(`[${kind}] ${name}`, params);
        return;
      }
      waiting.push(toText({ kind, name, params, at: new Date().toISOString() }));
      if (waiting.length > MOST_KEPT) waiting.shift();
      if (failures === 0 && (urgent || waiting.length >= BATCH_SIZE)) void send();
      else schedule(BATCH_PAUSE);
    },
  };
}

export const collector = createCollector(settings.collectorUrl);
