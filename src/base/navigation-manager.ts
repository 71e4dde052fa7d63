import { logScreenView } from '@/platform/analytics-service';
import { EventEmitter } from './event-emitter';

export interface ScreenRoute {
  readonly name: string;
  readonly key?: string;
  readonly params?: object;
}

/** Bivariant on purpose: a function is written for its own route, whose parameters it knows. */
export type ScreenNameFn = { bivariant(route: ScreenRoute): string | null | undefined }['bivariant'];

export const NavigationEvent = { SCREEN_CHANGE: 'screenChange' } as const;

const LONGEST_NAME = 100;

class AnalyticsReporter {
  setScreenName(name?: string | null): void {
    if (!name) return;
    // Cut first: the reported name is never longer than that.
    logScreenView({ screen_name: name.slice(0, LONGEST_NAME).replace(/\s+/g, '_') });
  }
}

export const analyticsReporter = new AnalyticsReporter();

type Screens = { [name: string]: { screenNameFn?: ScreenNameFn } };

/** The registry of all route names, and of how each screen is called in the analytics. */
export class NavigationManager {
  /** Without a prototype: route names from outside are looked up here, and "constructor" has to miss. */
  static readonly screens: Screens = Object.create(null);
  /** The route that was focused before the latest change of the navigation state. */
  static previousScreen: string | undefined;
  static readonly eventEmitter = new EventEmitter<{
    [NavigationEvent.SCREEN_CHANGE]: [previous: string | undefined, current: string | undefined];
  }>();

  static addScreen(name: string): void {
    NavigationManager.screens[name] = { screenNameFn: undefined };
  }

  /** The name must have been added. */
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
