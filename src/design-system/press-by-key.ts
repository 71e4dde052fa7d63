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
 * Props that make a touchable react to the space bar. In browsers, React Native's touchables do that only if they are
 * buttons. Phones ignore these props.
 */
export const pressBySpace = (press: (() => void) | undefined): object => onKey(' ', () => press?.());

const isClickable = (element: unknown): element is { click(): void } =>
  typeof element === 'object' && element !== null && 'click' in element;

/** Makes links and texts react to the enter key. React Native leaves that out in browsers. */
export const pressLinkByEnter: object = onKey('Enter', ({ currentTarget }) => {
  if (isClickable(currentTarget)) currentTarget.click();
});
