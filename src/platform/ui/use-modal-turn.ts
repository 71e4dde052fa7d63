import { createContext, useContext, useLayoutEffect, useRef, useState } from 'react';
import { os } from '../device';

/** Longer than a modal takes to fade out. A modal whose page has unmounted doesn't report that it has closed. */
const LONGEST_CLOSING_MS = 1000;

/** The turn of one modal. It lasts from the request to open the modal until the modal has closed completely. */
interface ModalTurn {
  /** The turn of the modal that contains this one. */
  outer?: ModalTurn;
  hasBegun: boolean;
  begin(): void;
}

/** The turns on iOS, in the order in which the modals were requested. Other systems don't need any. */
const turns = new Set<ModalTurn>();

const isInside = ({ outer }: ModalTurn, other: ModalTurn): boolean =>
  outer !== undefined && (outer === other || isInside(outer, other));

/** Opens each waiting modal that has no other one beside it. A modal may open inside another. */
function openNext(): void {
  for (const turn of turns) {
    if (turn.hasBegun || [...turns].some((other) => other.hasBegun && !isInside(turn, other))) continue;
    turn.hasBegun = true;
    turn.begin();
  }
}

/** Must wrap the contents of a modal, with the `turn` from `useModalTurn` as its value. */
export const OuterModal = createContext<ModalTurn | undefined>(undefined);

/**
 * Opens modals one at a time on iOS. UIKit ignores a modal that opens beside another, even if that one is still closing,
 * and crashes the app when a modal opens again before it has closed.
 */
export function useModalTurn(isVisible: boolean) {
  const outer = useContext(OuterModal);
  const [turn, setTurn] = useState<ModalTurn>();
  const endClosing = useRef(() => {});

  // A layout effect runs before the next render, which might already open the modal again.
  useLayoutEffect(() => {
    if (!isVisible || os !== 'ios') return;
    const own: ModalTurn = { outer, hasBegun: false, begin: () => setTurn(own) };
    turns.add(own);
    openNext();
    return () => {
      const end = () => {
        clearTimeout(timer);
        if (turns.delete(own)) openNext();
      };
      const timer = setTimeout(end, LONGEST_CLOSING_MS);
      if (own.hasBegun) endClosing.current = end;
      else end();
      setTurn(undefined);
    };
  }, [isVisible, outer]);

  return { isOpen: isVisible && (os !== 'ios' || turn !== undefined), turn, reportClosed: () => endClosing.current() };
}
