import { Image, type ImageSourcePropType } from 'react-native';

/** Preloads a picture for a page that appears when the connection is lost. By then it would be too late to load it. */
export function keepForOffline(source: ImageSourcePropType): void {
  const uri = typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  if (uri) Image.prefetch(uri).catch(() => {});
}
