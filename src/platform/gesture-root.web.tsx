/** Screens follow no gestures in the browser: the gesture system stays out of its bundle. */
export { View as GestureRoot } from 'react-native';
