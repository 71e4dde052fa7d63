import '@/platform/gesture-root';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { App } from './app';
import { askForConfigs } from './config-fetch';

// They are on their way while the first page is drawn.
askForConfigs();
enableScreens();
AppRegistry.registerComponent('Kindora', () => App);
// Expo's native side starts the component "main"; in the browser this also draws the app into the page.
registerRootComponent(App);
