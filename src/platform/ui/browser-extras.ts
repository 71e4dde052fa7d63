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
  /** The directions in which touches still scroll the page. Drags in other directions reach the app. */
  touchAction?: 'none' | 'pan-x' | 'pan-y';
  userSelect?: 'none';
  cursor?: 'grab' | 'pointer';
  /** Like "hidden", but not even the browser itself can scroll the view. */
  overflow?: 'clip';
  visibility?: 'visible' | 'hidden';
  verticalAlign?: 'sub' | 'super';
  transition?: string;
  scrollSnapType?: string;
  scrollSnapAlign?: string;
  scrollPaddingLeft?: number;
  overscrollBehavior?: string;
  /** Balances the lines of a text, so that the last one isn't a single word. */
  textWrap?: 'balance';
  /** Breaks words that are longer than the line, even if the text's own width depends on them. */
  wordWrap?: 'anywhere';
}

const inBrowser = Platform.OS === 'web';

/**
 * To be called when a drag ends. When the mouse button is released over an element, the browser reports a click there,
 * and the drag would press that element.
 */
export function swallowClickAfterDrag(): void {
  if (!inBrowser) return;
  const swallow = (event: MouseEvent) => {
    event.preventDefault();
    event.stopPropagation();
  };
  // Only for the click of this drag: the user may click again right after it.
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, true), 50);
}

/** Whether the focus is inside the view, and the user has moved it there by keyboard instead of by mouse. */
export const isReachedByKey = (view: unknown): boolean =>
  inBrowser && view instanceof HTMLElement && view.querySelector(':focus-visible') !== null;

export function releaseFocus(view: unknown): void {
  if (inBrowser && view instanceof HTMLElement) view.querySelector<HTMLElement>(':focus')?.blur();
}

/** Props that only exist in the browser. On phones this returns no props. */
export const browserProps = (props: BrowserProps): object => (inBrowser ? props : {});

/** Like `browserProps`, for styles. */
export function browserStyle(style: BrowserStyle): ViewStyle {
  const known: object = inBrowser ? style : {};
  return known;
}
