import { type Dispatch, type SetStateAction, useState } from 'react';
import { deepEqual } from '@/base/deep-equal';

/** A copy of something in the store, for the user to change. It starts over whenever the original has other content. */
export function useDraft<T>(original: T): [T, Dispatch<SetStateAction<T>>] {
  const [copied, setCopied] = useState(original);
  const [draft, setDraft] = useState(original);
  if (deepEqual(original, copied)) return [draft, setDraft];
  setCopied(original);
  setDraft(original);
  return [original, setDraft];
}
