import { useLayoutEffect, useRef, useState } from 'react';
import { os } from '../device';

/** Longer than a modal takes to fade out. A modal whose page has unmounted doesn't report that it has closed. */
const LONGEST_CLOSING_MS = 1000;

/** The functions that open the requested modals on iOS. The first modal is open or closing, the others wait. */
let turns: (() => void)[] = [];

function endTurn(ended: () => void): void {
  const wasFirst = turns[0] === ended;
  turns = turns.filter((turn) => turn !== ended);
  if (wasFirst) turns[0]?.();
}

/**
 * Makes modals wait for a window of the system, which UIKit counts as a modal, too. To be called before it opens, and the
 * returned function after it has closed.
 */
export function holdModals(): () => void {
  const turn = () => {};
  turns.unshift(turn);
  return () => endTurn(turn);
}

/**
 * Opens modals one at a time on iOS. UIKit ignores a modal that opens beside another, even if that one is still
 * closing, and crashes the app when a modal opens again before it has closed. A modal must not contain another one: the
 * inner one would wait for ever.
 */
export function useModalTurn(isRequested: boolean) {
  const [isTurn, setTurn] = useState(false);
  const endClosing = useRef(() => {});

  // A layout effect runs before the next render, which might already open the modal again.
  useLayoutEffect(() => {
    if (!isRequested || os !== 'ios') return;
    const turn = () => setTurn(true);
    turns.push(turn);
    if (turns[0] === turn) turn();
    return () => {
      setTurn(false);
      if (turns[0] !== turn) return endTurn(turn);
      const timer = setTimeout(() => endTurn(turn), LONGEST_CLOSING_MS);
      endClosing.current = () => {
        clearTimeout(timer);
        endTurn(turn);
      };
    };
  }, [isRequested]);

  return { isOpen: isRequested && (os !== 'ios' || isTurn), reportClosed: () => endClosing.current() };
}
