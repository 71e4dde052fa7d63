/** The root view that navigation gestures need. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
