import { Platform, type ViewStyle } from 'react-native';

export interface KeyPress {
  key: string;
  preventDefault(): void;
}

interface BrowserProps {
  onKeyDown?: (event: KeyPress) => void;
  onWheel?: () => void;
  onTouchEnd?: () => void;
  onTouchMove?: () => void;
  keyboardDismissMode?: 'none';
  'aria-current'?: boolean;
  'aria-valuemin'?: number;
  'aria-valuemax'?: number;
  'aria-valuenow'?: number;
}

interface BrowserStyle {
  /** Which movements stay the browser's own; a drag along the others is ours. */
  touchAction?: 'none' | 'pan-x' | 'pan-y';
  userSelect?: 'none';
  cursor?: 'grab' | 'pointer';
  visibility?: 'visible' | 'hidden';
  verticalAlign?: 'sub' | 'super';
  width?: '100vw';
  transition?: string;
  scrollSnapType?: string;
  scrollSnapAlign?: string;
  scrollPaddingLeft?: number;
  overscrollBehavior?: string;
  /** Lines of about the same length, so that no word is left alone on the last one. */
  textWrap?: 'balance';
}

const inBrowser = Platform.OS === 'web';

/**
 * Call this when a drag is let go: a mouse button that comes up over something counts there as a click, and the drag
 * would press it.
 */
export function swallowClickAfterDrag(): void {
  if (!inBrowser) return;
  const swallow = (event: MouseEvent) => {
    event.preventDefault();
    event.stopPropagation();
  };
  // That one alone: the user may go on at once.
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, true), 50);
}

/** Whether the user has come to something in the view by key. Who has pressed it with the mouse looks elsewhere. */
export const isReachedByKey = (view: unknown): boolean =>
  inBrowser && view instanceof HTMLElement && view.querySelector(':focus-visible') !== null;

/** Takes the focus from whatever has it in the view. */
export function releaseFocus(view: unknown): void {
  if (inBrowser && view instanceof HTMLElement) view.querySelector<HTMLElement>(':focus')?.blur();
}

/** Properties that only the browser's views know; phones get none of them. */
export const browserProps = (props: BrowserProps): object => (inBrowser ? props : {});

/** The same for styles. */
export function browserStyle(style: BrowserStyle): ViewStyle {
  const known: object = inBrowser ? style : {};
  return known;
}
