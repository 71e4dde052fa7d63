import { fetchWithin } from './fetch-within';
import { createListeners } from './listeners';
import { hasNetwork, type NetworkState } from './network-state';
import type { Unsubscribe } from './types';

const RETRY_MS = 5000;
const LONGEST_ANSWER_MS = 10_000;

/** The system's view of its network: the type, and an event when that may have changed. */
interface Network {
  readType(): Promise<string>;
  onChange(listener: () => void): Unsubscribe;
}

async function answers(address: string): Promise<boolean> {
  try {
    return (await fetchWithin(LONGEST_ANSWER_MS, address, { method: 'HEAD', cache: 'no-store' })).ok;
  } catch {
    return false;
  }
}

/**
 * Tells whether the app's server can be reached, by sending it a request. The system's own check is no help: some
 * networks block it and let the server through, others do the opposite.
 */
export function createReachability({ readType, onChange }: Network) {
  const listeners = createListeners<NetworkState>();
  let stopListening: Unsubscribe | undefined;
  let probeAddress = '';
  /** The last reported state, valid until the network changes. Without listeners, such a change goes unnoticed. */
  let known: NetworkState | undefined;
  let latestReport = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;

  /** Reads the current state. As long as no probe address is set, any network counts as reachable. */
  async function look(): Promise<NetworkState> {
    const type = await readType();
    if (type === 'unknown') return { type, isInternetReachable: null };
    if (!hasNetwork({ type, isInternetReachable: null })) return { type, isInternetReachable: false };
    return { type, isInternetReachable: !probeAddress || (await answers(probeAddress)) };
  }

  /** Tries again later, because no event tells when the server answers again. */
  function awaitReturn(state: NetworkState) {
    if (listeners.isEmpty || !hasNetwork(state) || state.isInternetReachable) return;
    clearTimeout(retry);
    retry = setTimeout(() => void report(true), RETRY_MS);
  }

  async function report(isRetry = false) {
    clearTimeout(retry);
    latestReport += 1;
    const number = latestReport;
    const state = await look();
    // The network has changed during the request, and a newer report has begun.
    if (number !== latestReport) return;
    known = state;
    if (state.isInternetReachable || !isRetry) listeners.emit(state);
    awaitReturn(state);
  }

  return {
    /** With listeners, this returns the last report: error messages must not wait for an unresponsive server. */
    async fetchState(): Promise<NetworkState> {
      const isCurrent = !listeners.isEmpty && known?.type === (await readType());
      return isCurrent && known ? known : look();
    },

    /** Calls the listener with the current state, and then with each change. */
    subscribe(listener: (state: NetworkState) => void): Unsubscribe {
      let isSubscribed = true;
      stopListening ??= onChange(() => void report());
      const remove = listeners.add(listener);
      const number = latestReport;
      void look().then((state) => {
        // If a report has begun meanwhile, this listener gets its result instead.
        if (number !== latestReport || !isSubscribed) return;
        known = state;
        listener(state);
        awaitReturn(state);
      });
      return () => {
        isSubscribed = false;
        remove();
        if (!listeners.isEmpty) return;
        clearTimeout(retry);
        stopListening?.();
        stopListening = undefined;
      };
    },

    /** Sets the address for the test requests. All listeners get a new report. */
    setProbeAddress(url: string): void {
      probeAddress = url;
      known = undefined;
      void report();
    },
  };
}
