import type { NetworkState } from './reachability-types';
import type { Unsubscribe } from './types';

export type { NetworkState };

const RETRY_MS = 5000;

const listeners = new Set<(state: NetworkState) => void>();
let probeAddress = '';
let latestReport = 0;
let retry: ReturnType<typeof setTimeout> | undefined;

async function answers(address: string): Promise<boolean> {
  try {
    return (await fetch(address, { method: 'HEAD', cache: 'no-store' })).ok;
  } catch {
    return false;
  }
}

/** Until an address is set, the browser's own word counts. */
export async function fetchState(): Promise<NetworkState> {
  if (!navigator.onLine) return { type: 'none', isInternetReachable: false };
  return { type: 'wifi', isInternetReachable: probeAddress ? await answers(probeAddress) : true };
}

/** No event tells that the server answers again. */
function awaitReturn({ isInternetReachable }: NetworkState) {
  if (listeners.size === 0 || !navigator.onLine || isInternetReachable) return;
  clearTimeout(retry);
  retry = setTimeout(() => void report(true), RETRY_MS);
}

async function report(isRetry = false) {
  clearTimeout(retry);
  latestReport += 1;
  const number = latestReport;
  const state = await fetchState();
  // The network has changed while the answer was awaited.
  if (number !== latestReport) return;
  if (state.isInternetReachable || !isRetry) for (const listener of [...listeners]) listener(state);
  awaitReturn(state);
}

const onChange = () => void report();

export function subscribe(listener: (state: NetworkState) => void): Unsubscribe {
  const entry = (state: NetworkState) => listener(state);
  if (listeners.size === 0) {
    window.addEventListener('online', onChange);
    window.addEventListener('offline', onChange);
  }
  listeners.add(entry);
  const number = latestReport;
  void fetchState().then((state) => {
    // A report under way reaches this listener too.
    if (number !== latestReport || !listeners.has(entry)) return;
    entry(state);
    awaitReturn(state);
  });
  return () => {
    listeners.delete(entry);
    if (listeners.size > 0) return;
    clearTimeout(retry);
    window.removeEventListener('online', onChange);
    window.removeEventListener('offline', onChange);
  };
}

export function setProbeAddress(url: string): void {
  probeAddress = url;
  void report();
}
