/** Browsers keep it to themselves. */
export const isScreenReaderEnabled = async (): Promise<boolean> => false;

/** Screen readers read the page as that language. */
export function setPageLanguage(code: string): void {
  document.documentElement.lang = code;
}

let region: HTMLElement | undefined;

/** Screen readers speak what changes in a live region. */
export function announce(text: string): void {
  if (!region?.isConnected) {
    region = document.createElement('div');
    region.setAttribute('aria-live', 'polite');
    region.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
    document.body.append(region);
  }
  const current = region;
  current.textContent = '';
  // The same text twice would be no change.
  setTimeout(() => {
    current.textContent = text;
  }, 50);
}

export function setAccessibilityFocus(view: unknown): void {
  if (!(view instanceof HTMLElement)) return;
  if (view.tabIndex < 0 && !view.hasAttribute('tabindex')) view.tabIndex = -1;
  view.focus({ preventScroll: true });
}
