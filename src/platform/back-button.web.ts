import { pressBack } from './back-handlers';
import { ignoreStrayEscapes } from './stray-escapes';

export { addBackHandler, BackKeyLayer } from './back-handlers';

/** An extra history entry. The browser's back button leaves this entry first, and so tells the app of the press. */
const GUARD = 'kindora-back';

/** The number of entries up to the guard. Only the pages in frames add further ones. */
let guardedLength = 0;

function guard() {
  if (window.history.state === GUARD) return;
  window.history.pushState(GUARD, '');
  guardedLength = window.history.length;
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
  const hasEntries = window.history.state === GUARD && window.history.length > guardedLength;
  if (!hasEntries || document.querySelector('iframe') || !('navigation' in window)) return;
  isDroppingEntries = true;
  // Skips the entries of frames. The browser deletes them as soon as the guard is added again.
  window.navigation.back();
}

// Turns a back press into an Escape key press, which open dialogs can take. If nothing takes it, the browser goes back.
window.addEventListener('popstate', () => {
  if (window.history.state === GUARD) return;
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
