import { Image, type ImageSourcePropType } from 'react-native';

/** A page that tells of a lost connection can't fetch its picture any more. */
export function keepForOffline(source: ImageSourcePropType): void {
  const uri = typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  if (uri) Image.prefetch(uri).catch(() => {});
}
