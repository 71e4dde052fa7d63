import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { NetworkState } from './reachability-types';
import type { Unsubscribe } from './types';

export type { NetworkState };

const listeners = new Set<(state: NetworkState) => void>();
let stop: Unsubscribe | undefined;

const toNetworkState = ({ type, isInternetReachable }: NetInfoState): NetworkState => ({ type, isInternetReachable });

function listen() {
  stop?.();
  stop = NetInfo.addEventListener((state) => {
    for (const listener of [...listeners]) listener(toNetworkState(state));
  });
}

export const fetchState = async (): Promise<NetworkState> => toNetworkState(await NetInfo.fetch());

/** Reports the current state soon, then each change. */
export function subscribe(listener: (state: NetworkState) => void): Unsubscribe {
  const entry = (state: NetworkState) => listener(state);
  listeners.add(entry);
  if (!stop) listen();
  else void fetchState().then((state) => listeners.has(entry) && entry(state));
  return () => {
    listeners.delete(entry);
    if (listeners.size > 0) return;
    stop?.();
    stop = undefined;
  };
}

/** The address that answers when the internet is reachable. Everyone subscribed gets a new report. */
export function setProbeAddress(url: string): void {
  NetInfo.configure({
    reachabilityUrl: url,
    reachabilityTest: async (response) => response.ok,
    useNativeReachability: false,
  });
  // The package forgets its listeners with its configuration.
  if (stop) listen();
}
