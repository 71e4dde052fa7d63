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

let wasMounted = false;

/**
 * To be called when the root component mounts. After the user has changed the font or display size, Android opens a new
 * window and mounts the running app again. Without a restart, the gallery would no longer open, and texts would keep
 * the size that suited the old window.
 *
 * Unlike `restartApp`, this keeps the launch link: the new window has one only if the user has just returned to the app
 * with it.
 */
export function restartIfMountedAgain(): void {
  if (wasMounted) void reloadAppAsync();
  wasMounted = true;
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
