/** The view in which gestures of the navigation are heard. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
