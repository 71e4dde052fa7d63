/** A plain view. The browser app has no navigation gestures, so the gesture library stays out of its bundle. */
export { View as GestureRoot } from 'react-native';
