import { hasNetwork, type NetworkState } from './network-state';
import type { Unsubscribe } from './types';

const RETRY_MS = 5000;
const LONGEST_ANSWER_MS = 10_000;

/** What the system knows of its network: the kind, and when that may have changed. */
interface Network {
  readType(): Promise<string>;
  onChange(listener: () => void): Unsubscribe;
}

async function answers(address: string): Promise<boolean> {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), LONGEST_ANSWER_MS);
  try {
    return (await fetch(address, { method: 'HEAD', cache: 'no-store', signal: patience.signal })).ok;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}

/**
 * The server's own answer tells whether it can be reached, on every target: some networks block the check of the phone's
 * maker and let the server through, others do the opposite.
 */
export function createReachability({ readType, onChange }: Network) {
  const listeners = new Set<(state: NetworkState) => void>();
  let stopListening: Unsubscribe | undefined;
  let probeAddress = '';
  /** The last report, which holds until the network changes; only listeners hear of that. */
  let known: NetworkState | undefined;
  let latestReport = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;

  /** Until an address is set, having a network counts. */
  async function look(): Promise<NetworkState> {
    const type = await readType();
    if (type === 'unknown') return { type, isInternetReachable: null };
    if (!hasNetwork({ type, isInternetReachable: null })) return { type, isInternetReachable: false };
    return { type, isInternetReachable: !probeAddress || (await answers(probeAddress)) };
  }

  /** No event tells that the server answers again. */
  function awaitReturn(state: NetworkState) {
    if (listeners.size === 0 || !hasNetwork(state) || state.isInternetReachable) return;
    clearTimeout(retry);
    retry = setTimeout(() => void report(true), RETRY_MS);
  }

  async function report(isRetry = false) {
    clearTimeout(retry);
    latestReport += 1;
    const number = latestReport;
    const state = await look();
    // The network has changed while the answer was awaited.
    if (number !== latestReport) return;
    known = state;
    if (state.isInternetReachable || !isRetry) for (const listener of [...listeners]) listener(state);
    awaitReturn(state);
  }

  return {
    /** At once while somebody listens: an error must not wait for a server that doesn't answer before it is shown. */
    async fetchState(): Promise<NetworkState> {
      const isCurrent = listeners.size > 0 && known?.type === (await readType());
      return isCurrent && known ? known : look();
    },

    /** Reports the current state soon, then each change. */
    subscribe(listener: (state: NetworkState) => void): Unsubscribe {
      const entry = (state: NetworkState) => listener(state);
      stopListening ??= onChange(() => void report());
      listeners.add(entry);
      const number = latestReport;
      void look().then((state) => {
        // A report under way reaches this listener too.
        if (number !== latestReport || !listeners.has(entry)) return;
        known = state;
        entry(state);
        awaitReturn(state);
      });
      return () => {
        listeners.delete(entry);
        if (listeners.size > 0) return;
        clearTimeout(retry);
        stopListening?.();
        stopListening = undefined;
      };
    },

    /** The address that answers when the server can be reached. Everyone subscribed gets a new report. */
    setProbeAddress(url: string): void {
      probeAddress = url;
      known = undefined;
      void report();
    },
  };
}
