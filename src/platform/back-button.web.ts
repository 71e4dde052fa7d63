import { pressBack } from './back-handlers';

export { addBackHandler, BackKeyLayer } from './back-handlers';

/** The browser's back button leaves this extra entry of the history first, and so tells of the press. */
const GUARD = 'kindora-back';

function guard() {
  if (window.history.state !== GUARD) window.history.pushState(GUARD, '');
}

let isUnused = false;

// Dialogs and modal views take the key for themselves when it is let go, and keep it from getting here.
window.addEventListener('keyup', (event) => {
  if (event.key === 'Escape' && !event.defaultPrevented) isUnused = !pressBack();
});

// Browsers skip entries that a page adds before anybody has touched it.
window.addEventListener('pointerdown', guard);

window.addEventListener('popstate', () => {
  if (window.history.state === GUARD) return;
  isUnused = false;
  const press = new KeyboardEvent('keyup', { key: 'Escape', bubbles: true, cancelable: true });
  (document.activeElement ?? document.body).dispatchEvent(press);
  if (isUnused) window.history.back();
  else guard();
});
