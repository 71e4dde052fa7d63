import { createReachability } from './reachability-probe';

export type { NetworkState } from './network-state';

export const { fetchState, subscribe, setProbeAddress } = createReachability({
  readType: async () => (navigator.onLine ? 'wifi' : 'none'),
  onChange(listener) {
    window.addEventListener('online', listener);
    window.addEventListener('offline', listener);
    return () => {
      window.removeEventListener('online', listener);
      window.removeEventListener('offline', listener);
    };
  },
});
