import '@/platform/gesture-root';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { App } from './app';
import { askForConfigs } from './config-fetch';

// Sends these requests early, so that they run while the first page renders.
askForConfigs();
enableScreens();
AppRegistry.registerComponent('Kindora', () => App);
// Expo's native side starts the component "main", which this registers. In the browser it also renders the app.
registerRootComponent(App);
