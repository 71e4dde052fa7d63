import { LayoutAnimation } from 'react-native';

/** The next change of layout happens as a movement, with ease in and out. */
export function animateNextLayout(): void {
  LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}
