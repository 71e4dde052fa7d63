import { type Dispatch, type SetStateAction, useState } from 'react';
import { deepEqual } from '@/base/deep-equal';

/** An editable copy of a value from the store. It is reset when the content of the original changes. */
export function useDraft<T>(original: T): [T, Dispatch<SetStateAction<T>>] {
  const [copied, setCopied] = useState(original);
  const [draft, setDraft] = useState(original);
  if (deepEqual(original, copied)) return [draft, setDraft];
  setCopied(original);
  setDraft(original);
  return [original, setDraft];
}
