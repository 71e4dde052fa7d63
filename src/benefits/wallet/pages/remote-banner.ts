import type { ImageURISource } from 'react-native';
import { QELS3DomainUrl } from '@/base/environment';

/** A banner picture on the asset host, in three sizes. */
export const remoteBanner = (name: string): ImageURISource[] =>
  [1, 2, 3].map((scale) => ({
    uri: `${QELS3DomainUrl}/benefits/${name}${scale > 1 ? `@${scale}x` : ''}.png`,
    width: 375 * scale,
    height: 128 * scale,
    scale,
  }));
