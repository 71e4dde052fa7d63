import { pressBack } from './back-handlers';
import { ignoreStrayEscapes } from './stray-escapes';

export { addBackHandler, BackKeyLayer } from './back-handlers';

/**
 * Whether the guard is in place. The guard is an extra history entry: the browser's back button leaves it first, and so
 * tells the app of the press. Its state is the number of entries up to it. Only the pages in frames add further ones.
 */
const isGuarded = () => typeof window.history.state === 'number';

function guard() {
  if (isGuarded()) return;
  window.history.pushState(0, '');
  // The length includes the guard only now.
  window.history.replaceState(window.history.length, '');
}

ignoreStrayEscapes(window);

// Whether no handler has taken the last press.
let isUnused = false;

// Open dialogs and modal views handle Escape themselves, and stop the event before it gets here.
window.addEventListener('keyup', (event) => {
  if (event.key === 'Escape' && !event.defaultPrevented) isUnused = !pressBack();
});

// Added on a touch or key press: browsers skip history entries that a page adds before the user has interacted with it.
window.addEventListener('pointerdown', guard);
window.addEventListener('keydown', guard, true);

let isDroppingEntries = false;

/**
 * Call this when a frame has closed. The browser keeps the history entries of its pages, and the back button would do
 * nothing for one press for each of them. While another frame is open, they stay: that frame may need its own.
 */
export function dropFrameEntries(): void {
  const { history } = window;
  if (!isGuarded() || history.length <= history.state || document.querySelector('iframe')) return;
  isDroppingEntries = true;
  // Skips the entries of frames. The browser deletes them as soon as the guard is added again.
  if ('navigation' in window) {
    window.navigation.back();
    return;
  }
  // Safari before 26.2 has to count the steps. A new entry is always the last one, so they can be counted from there.
  history.pushState(history.state, '');
  history.go(history.state - 1 - history.length);
}

// Turns a back press into an Escape key press, which open dialogs can take. If nothing takes it, the browser goes back.
window.addEventListener('popstate', () => {
  if (isGuarded()) return;
  if (isDroppingEntries) {
    isDroppingEntries = false;
    guard();
    return;
  }
  isUnused = false;
  const press = new KeyboardEvent('keyup', { key: 'Escape', bubbles: true, cancelable: true });
  (document.activeElement ?? document.body).dispatchEvent(press);
  if (isUnused) window.history.back();
  else guard();
});
