import type { KeyPress } from '@/platform/ui/browser-extras';

type KeyEvent = KeyPress & { repeat?: boolean; target: unknown; currentTarget: unknown; stopPropagation(): void };

const onKey = (key: string, press: (event: KeyEvent) => void): object => ({
  onKeyDownCapture: (event: KeyEvent) => {
    if (event.key !== key || event.target !== event.currentTarget) return;
    event.preventDefault();
    event.stopPropagation();
    if (!event.repeat) press(event);
  },
});

/**
 * In a browser the toolkit's touchables leave out the space bar, unless they are buttons. Spread onto a touchable, these
 * properties add it; phones ignore them.
 */
export const pressBySpace = (press: (() => void) | undefined): object => onKey(' ', () => press?.());

const isClickable = (element: unknown): element is { click(): void } =>
  typeof element === 'object' && element !== null && 'click' in element;

/** The same for the enter key, which the toolkit leaves out on touchables with the role "link" and on texts. */
export const pressLinkByEnter: object = onKey('Enter', ({ currentTarget }) => {
  if (isClickable(currentTarget)) currentTarget.click();
});
