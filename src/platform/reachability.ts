import NetInfo from '@react-native-community/netinfo';
import { createReachability } from './reachability-probe';

export type { NetworkState } from './network-state';

// The package would ask its maker's server about the internet; only what it knows of the network counts here.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const { fetchState, subscribe, setProbeAddress } = createReachability({
  readType: async () => (await NetInfo.fetch()).type,
  onChange: (listener) => NetInfo.addEventListener(listener),
});
