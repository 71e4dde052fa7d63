import '@/platform/gesture-root';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { App } from './app';

enableScreens();
AppRegistry.registerComponent('Kindora', () => App);
// Expo's native side starts the component "main"; in the browser this also draws the app into the page.
registerRootComponent(App);
