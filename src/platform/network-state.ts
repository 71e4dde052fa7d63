export interface NetworkState {
  /** "none" and "unknown" mean that there is no usable network. */
  type: string;
  /** Null while unknown. */
  isInternetReachable: boolean | null;
}

export const hasNetwork = ({ type }: NetworkState): boolean => Boolean(type) && type !== 'none' && type !== 'unknown';
