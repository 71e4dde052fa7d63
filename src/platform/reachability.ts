import NetInfo from '@react-native-community/netinfo';
import { createReachability } from './reachability-probe';

export type { NetworkState } from './network-state';

// Turns off the package's own requests to its maker's server. Only the type of the network is needed here.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const { fetchState, subscribe, setProbeAddress } = createReachability({
  readType: async () => (await NetInfo.fetch()).type,
  onChange: (listener) => NetInfo.addEventListener(listener),
});
