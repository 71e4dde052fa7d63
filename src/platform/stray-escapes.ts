/**
 * When Escape closes a window of the browser itself, such as its file chooser, or ends the input of Chinese characters,
 * the page only sees the key's release. This keeps the release from the page's other listeners.
 */
export function ignoreStrayEscapes(view: Window): void {
  let isDown = false;
  view.addEventListener(
    'keydown',
    ({ key, isComposing }) => {
      if (key === 'Escape' && !isComposing) isDown = true;
    },
    true,
  );
  view.addEventListener(
    'keyup',
    (event) => {
      if (event.key !== 'Escape') return;
      if (event.isTrusted && !isDown) event.stopImmediatePropagation();
      isDown = false;
    },
    true,
  );
}
