import { bottomNavSelectors, toggleBottomTab } from './bottom-nav-slice';
import { EventEmitter } from './event-emitter';
import { store } from './store';

let mountedBars = 0;
const bars = new EventEmitter<{ gone: [] }>();

/** The tab bar calls this when it mounts, and the returned function when it unmounts. */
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

/** Without a mounted tab bar nothing updates its state in the store, so the bar counts as hidden. */
const isOutOfView = () => mountedBars === 0 || !bottomNavSelectors.getBottomTabVisbility(store.getState());

/** Hides the tab bar, and runs `callback` when the bar is out of view, or immediately if it is hidden already. */
export function waitForBottomTabToHide(callback: () => void): void {
  if (isOutOfView()) {
    callback();
    return;
  }
  const check = () => {
    // If another page has asked for the bar before it was hidden, the bar never reports that it is. Don't wait for it.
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
