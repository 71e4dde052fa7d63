import { logScreenView } from '@/platform/analytics-service';
import { EventEmitter } from './event-emitter';

export interface ScreenRoute {
  readonly name: string;
  readonly key?: string;
  readonly params?: object;
}

/** Bivariant on purpose: a function may expect the parameters of its own route. */
export type ScreenNameFn = { bivariant(route: ScreenRoute): string | null | undefined }['bivariant'];

export const NavigationEvent = { SCREEN_CHANGE: 'screenChange' } as const;

const LONGEST_NAME = 100;

class AnalyticsReporter {
  setScreenName(name?: string | null): void {
    if (!name) return;
    logScreenView({ screen_name: name.slice(0, LONGEST_NAME).replace(/\s+/g, '_') });
  }
}

export const analyticsReporter = new AnalyticsReporter();

type Screens = { [name: string]: { screenNameFn?: ScreenNameFn } };

/** Registers every route, with the name of its screen for the analytics. */
export class NavigationManager {
  /** Has no prototype: a route name from outside may be "constructor", which must not be found. */
  static readonly screens: Screens = Object.create(null);
  /** The route that was focused before the latest change of the navigation state. */
  static previousScreen: string | undefined;
  static readonly eventEmitter = new EventEmitter<{
    [NavigationEvent.SCREEN_CHANGE]: [previous: string | undefined, current: string | undefined];
  }>();

  static addScreen(name: string): void {
    NavigationManager.screens[name] = { screenNameFn: undefined };
  }

  /** Does nothing for a route that hasn't been added. */
  static setScreenNameFn(name: string, screenNameFn?: ScreenNameFn): void {
    const screen = NavigationManager.screens[name];
    if (screen) screen.screenNameFn = screenNameFn;
  }

  static setPreviousScreen(name: string | undefined): void {
    NavigationManager.previousScreen = name;
  }

  static getScreenName(route: ScreenRoute): string {
    return NavigationManager.screens[route.name]?.screenNameFn?.(route) || route.name;
  }

  static logScreenName(route: ScreenRoute): void {
    analyticsReporter.setScreenName(NavigationManager.getScreenName(route));
  }

  static updateScreenChange(previous: string | undefined, current: string | undefined): void {
    NavigationManager.eventEmitter.emit(NavigationEvent.SCREEN_CHANGE, previous, current);
  }
}
