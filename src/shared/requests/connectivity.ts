import { QELDomain } from '@/base/environment';
import { hasNetwork } from '@/platform/network-state';
import { fetchState, type NetworkState, setProbeAddress, subscribe } from '@/platform/reachability';
import type { Unsubscribe } from '@/platform/types';

const LONGEST_WAIT_MS = 5000;

export class ConnectivityChecker {
  /** Undefined until the first report. */
  private connected?: boolean;
  private stopListening: Unsubscribe;
  /** Set while a new probe address hasn't answered yet. Until then, `connected` is about the old one. */
  private freshReport?: { readonly arrived: Promise<void>; readonly arrive: () => void };

  constructor() {
    this.stopListening = subscribe(this.handleConnectivityChange);
  }

  readonly handleConnectivityChange = ({ isInternetReachable }: NetworkState): void => {
    this.connected = isInternetReachable === true;
    if (isInternetReachable !== null) this.freshReport?.arrive();
  };

  async isInternetReachable(): Promise<boolean> {
    await this.freshReport?.arrived;
    return this.connected ?? (await fetchState()).isInternetReachable === true;
  }

  changeReachabilityUrl(address = `${QELDomain}/generate_204`): void {
    this.stopListening();
    this.freshReport?.arrive();
    this.expectFreshReport();
    setProbeAddress(address);
    this.stopListening = subscribe(this.handleConnectivityChange);
  }

  private expectFreshReport(): void {
    let arrive = () => {};
    const arrived = new Promise<void>((resolve) => {
      const timer = setTimeout(() => arrive(), LONGEST_WAIT_MS);
      arrive = () => {
        clearTimeout(timer);
        this.freshReport = undefined;
        resolve();
      };
    });
    this.freshReport = { arrived, arrive };
  }
}

export const connectivityHelper = new ConnectivityChecker();

export const checkConnectivityAmended = (): Promise<boolean> => connectivityHelper.isInternetReachable();

/** Whether the device has no network, or only one of an unknown type. */
export const isNetworkConnectionError = async (): Promise<boolean> => !hasNetwork(await fetchState());
