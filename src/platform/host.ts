import { reloadAppAsync } from 'expo';
import * as SplashScreen from 'expo-splash-screen';
import { LogBox } from 'react-native';
import { forgetLaunchLink } from './links';

export { afterInteractions, beginTransition } from './transitions';

// Otherwise the splash screen would hide at the first render, before there is anything to see.
void SplashScreen.preventAutoHideAsync();

export type UncaughtErrorHandler = (error: unknown, isFatal: boolean) => void;

export function restartApp(): void {
  const reload = () => reloadAppAsync();
  void forgetLaunchLink().then(reload, reload);
}

let isDrawn = false;

/**
 * To be called when the app is drawn. Android draws a running app anew after the user has changed the size of texts or
 * of the display. Without a restart, the gallery would no longer open, and pages would keep the old window's width.
 */
export function restartIfDrawnAgain(): void {
  if (isDrawn) restartApp();
  isDrawn = true;
}

export function hideSplash(): void {
  SplashScreen.hide();
}

/** Milliseconds for which the user has already seen the app's first page, or a copy of it. Always 0 on phones. */
export const msInView = (): number => 0;

/** Replaces the default error handler, in development builds too. Unhandled promise rejections don't get here. */
export function onUncaughtError(handler: UncaughtErrorHandler): void {
  ErrorUtils.setGlobalHandler((error: unknown, isFatal?: boolean) => handler(error, isFatal ?? false));
}

export function silenceDevelopmentWarnings(): void {
  LogBox.ignoreAllLogs();
}
