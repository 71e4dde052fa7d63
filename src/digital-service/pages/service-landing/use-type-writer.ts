import { useEffect, useEffectEvent, useState } from 'react';
import type { SearchAnimation } from '../../directory-document';

export const TypeWriterAction = { TYPE: 'TYPE', DELETE: 'DELETE' } as const;
type TypeWriterAction = (typeof TypeWriterAction)[keyof typeof TypeWriterAction];

const DEFAULT_PHRASES = [
  'Medical appointments',
  'WKZ application status',
  'Birth registration',
  'Passport application status',
  'RVZ balances',
];

interface TypeWriterState {
  readonly phrase: string;
  readonly text: string;
  readonly mode: TypeWriterAction;
  readonly startedPhrases: number;
}

const { TYPE, DELETE } = TypeWriterAction;

const phraseAt = ({ list = [] }: SearchAnimation, position: number): string => {
  const phrases = list.length > 0 ? list : DEFAULT_PHRASES;
  return phrases[position % phrases.length] ?? '';
};

export const firstStep = (animation: SearchAnimation): TypeWriterState => ({
  phrase: phraseAt(animation, 0),
  text: '',
  mode: TYPE,
  startedPhrases: 0,
});

/** Returns the next state, and the delay before it in milliseconds. */
export function nextStep(state: TypeWriterState, animation: SearchAnimation): [TypeWriterState, number] {
  const { phrase, text, mode, startedPhrases } = state;
  const { typeSpeed = 25, delayBeforeDelete = 1000, delayAfterDelete = 500 } = animation;
  if (mode === TYPE) {
    return text === phrase
      ? [{ ...state, mode: DELETE }, typeSpeed + delayBeforeDelete]
      : [{ ...state, text: phrase.slice(0, text.length + 1) }, typeSpeed];
  }
  if (text !== '') return [{ ...state, text: phrase.slice(0, text.length - 1) }, typeSpeed];
  const position = startedPhrases + 1;
  return [
    { phrase: phraseAt(animation, position), text, mode: TYPE, startedPhrases: position },
    typeSpeed + delayAfterDelete,
  ];
}

/** Returns a text that types and deletes one phrase after the other. */
export function useTypeWriter({ isPaused = false, ...animation }: SearchAnimation & { isPaused?: boolean }): string {
  const [state, setState] = useState(() => firstStep(animation));
  const after = useEffectEvent((current: TypeWriterState) => nextStep(current, animation));
  useEffect(() => {
    if (isPaused) return undefined;
    const [, delay] = after(state);
    // Calculated again, since the phrases may have changed meanwhile.
    const timer = setTimeout(() => setState(after(state)[0]), delay);
    return () => clearTimeout(timer);
  }, [state, isPaused]);
  return state.text;
}
