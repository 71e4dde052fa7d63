import type { ImageSourcePropType } from 'react-native';

/** No-op: pictures are part of the installed app. */
export function keepForOffline(_source: ImageSourcePropType): void {}
