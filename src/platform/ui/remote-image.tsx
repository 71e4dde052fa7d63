import { type ReactElement, useState } from 'react';
import {
  Image,
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageStyle,
  type ImageURISource,
  PixelRatio,
  type StyleProp,
  StyleSheet,
  View,
} from 'react-native';

interface RemoteImageProps {
  /** A picture, or variants of one for several pixel densities. */
  source: ImageSourcePropType;
  /** Shown while the picture loads, and when it can't be loaded. */
  placeholder?: ImageSourcePropType | ReactElement;
  resizeMode?: ImageResizeMode;
  tintColor?: string;
  onLoad?: () => void;
  onError?: () => void;
  style?: StyleProp<ImageStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

/** Picks the smallest variant that is sharp enough for the screen, or else the largest one. */
function pickVariant(variants: readonly ImageURISource[], density: number): ImageURISource | undefined {
  const byScale = [...variants].sort((a, b) => (a.scale ?? 1) - (b.scale ?? 1));
  return byScale.find((variant) => (variant.scale ?? 1) >= density) ?? byScale[byScale.length - 1];
}

const isElement = (placeholder: object): placeholder is ReactElement => 'props' in placeholder;

/** A picture from the network, kept in the system's picture cache. */
export function RemoteImage(props: RemoteImageProps) {
  const { source, placeholder, resizeMode = 'cover', style, testID, accessibilityLabel } = props;
  const chosen = Array.isArray(source) ? pickVariant(source, PixelRatio.get()) : source;
  const address = typeof chosen === 'object' && chosen !== null && 'uri' in chosen ? chosen.uri : undefined;
  const isRemote = typeof chosen !== 'number';
  // The outcome for this address. A new address starts over.
  const [outcome, setOutcome] = useState<{ address?: string; state: 'loaded' | 'failed' }>();
  const state = outcome && outcome.address === address ? outcome.state : 'loading';

  const showsPicture = !isRemote || (Boolean(address) && state !== 'failed');
  const showsPlaceholder = placeholder !== undefined && isRemote && (!address || state !== 'loaded');
  return (
    <View
      style={[styles.frame, style]}
      testID={testID}
      {...(accessibilityLabel !== undefined && { accessible: true, role: 'img' as const, accessibilityLabel })}
    >
      {showsPlaceholder &&
        (typeof placeholder === 'object' && isElement(placeholder) ? (
          <View style={StyleSheet.absoluteFill}>{placeholder}</View>
        ) : (
          <Image source={placeholder} resizeMode={resizeMode} style={styles.picture} />
        ))}
      {showsPicture && (
        <Image
          source={typeof chosen === 'object' && address ? { cache: 'force-cache', ...chosen } : chosen}
          resizeMode={resizeMode}
          tintColor={props.tintColor}
          style={styles.picture}
          onLoad={() => {
            setOutcome({ address, state: 'loaded' });
            props.onLoad?.();
          }}
          onError={() => {
            setOutcome({ address, state: 'failed' });
            props.onError?.();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
});
