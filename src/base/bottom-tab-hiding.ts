import { bottomNavSelectors, toggleBottomTab } from './bottom-nav-slice';
import { EventEmitter } from './event-emitter';
import { store } from './store';

let mountedBars = 0;
const bars = new EventEmitter<{ gone: [] }>();

/** Called by the tab bar when it mounts; the result when it goes away. */
export function registerBottomTabBar(): () => void {
  mountedBars += 1;
  let isMounted = true;
  return () => {
    if (!isMounted) return;
    isMounted = false;
    mountedBars -= 1;
    if (mountedBars === 0) bars.emit('gone');
  };
}

/** A bar that is not mounted never reports, so it counts as hidden. */
const isOutOfView = () => mountedBars === 0 || !bottomNavSelectors.getBottomTabVisbility(store.getState());

/** Asks the tab bar to hide and runs `callback` once it is out of view; at once when it already is. */
export function waitForBottomTabToHide(callback: () => void): void {
  if (isOutOfView()) {
    callback();
    return;
  }
  const check = () => {
    // Asked to come back before it has gone, as by another tab's page, it will never report.
    const isAskedBack = bottomNavSelectors.getShouldShowBottomTab(store.getState());
    if (!isAskedBack && !isOutOfView()) return;
    stopStore();
    stopBars();
    callback();
  };
  const stopStore = store.subscribe(check);
  const stopBars = bars.addListener('gone', check);
  store.dispatch(toggleBottomTab(false));
}
