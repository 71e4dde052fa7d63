import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './app';

AppRegistry.registerComponent('Kindora', () => App);
// Expo's native side starts the component "main"; in the browser this also draws the app into the page.
registerRootComponent(App);
