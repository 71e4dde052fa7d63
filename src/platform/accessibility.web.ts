/** Always false: browsers don't tell whether a screen reader is running. */
export const isScreenReaderEnabled = async (): Promise<boolean> => false;

/** Tells screen readers in which language to read the page. */
export function setPageLanguage(code: string): void {
  document.documentElement.lang = code;
}

let region: HTMLElement | undefined;

/** Puts the text into a live region, whose changes screen readers speak. */
export function announce(text: string): void {
  if (!region?.isConnected) {
    region = document.createElement('div');
    region.setAttribute('aria-live', 'polite');
    region.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
    document.body.append(region);
  }
  const current = region;
  current.textContent = '';
  // Set after a pause: otherwise the same text twice would be no change, and the second one would stay silent.
  setTimeout(() => {
    current.textContent = text;
  }, 50);
}

export function announceOnPhones(_text: string): void {}

export function setAccessibilityFocus(view: unknown): void {
  if (!(view instanceof HTMLElement)) return;
  if (view.tabIndex < 0 && !view.hasAttribute('tabindex')) view.tabIndex = -1;
  view.focus({ preventScroll: true });
}
