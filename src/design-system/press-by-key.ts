import type { KeyPress } from '@/platform/ui/browser-extras';

type KeyEvent = KeyPress & { repeat?: boolean; target: unknown; currentTarget: unknown; stopPropagation(): void };

/**
 * In a browser the toolkit's touchables leave out the space bar, unless they are buttons, and the enter key on links.
 * Spread onto a touchable, these properties add the missing key; phones ignore them.
 */
export const pressByKey = (key: ' ' | 'Enter', press: (() => void) | undefined): object => ({
  onKeyDownCapture: (event: KeyEvent) => {
    if (event.key !== key || event.target !== event.currentTarget) return;
    event.preventDefault();
    event.stopPropagation();
    if (!event.repeat) press?.();
  },
});

const isClickable = (element: unknown): element is { click(): void } =>
  typeof element === 'object' && element !== null && 'click' in element;

/** The same for texts with `onPress`, which a browser's keys reach but don't press. */
export const pressTextByEnter: object = {
  onKeyDown: (event: KeyEvent) => {
    const { key, target, currentTarget } = event;
    if (key !== 'Enter' || target !== currentTarget || event.repeat) return;
    event.preventDefault();
    if (isClickable(currentTarget)) currentTarget.click();
  },
};
