import { reloadAppAsync } from 'expo';
import * as SplashScreen from 'expo-splash-screen';
import { LogBox } from 'react-native';
import { forgetLaunchLink } from './links';

export { afterInteractions, beginTransition } from './transitions';

// Else it goes with the first drawing, before there is anything to see.
void SplashScreen.preventAutoHideAsync();

export type UncaughtErrorHandler = (error: unknown, isFatal: boolean) => void;

export function restartApp(): void {
  const reload = () => reloadAppAsync();
  void forgetLaunchLink().then(reload, reload);
}

export function hideSplash(): void {
  SplashScreen.hide();
}

/** How long the app's first page has been in view before it is drawn. */
export const msInView = (): number => 0;

/** Replaces the default handler, in development builds too. Rejections that nobody handles don't count. */
export function onUncaughtError(handler: UncaughtErrorHandler): void {
  ErrorUtils.setGlobalHandler((error: unknown, isFatal?: boolean) => handler(error, isFatal ?? false));
}

export function silenceDevelopmentWarnings(): void {
  LogBox.ignoreAllLogs();
}
