import type { ImageSourcePropType } from 'react-native';

/** Pictures come with the installed app. */
export function keepForOffline(_source: ImageSourcePropType): void {}
