import { type ReactElement, useRef } from 'react';
import { Pressable } from 'react-native';
import { attempt } from '@/base/attempt';
import { Snackbar, SnackbarContent, Text, Theme } from '@/design-system';
import { setString } from '@/platform/clipboard';

interface Copying {
  copyToClipboard: (text: string) => void;
  /** Confirms that a text has been copied. Belongs at the end of the page. */
  snackbar: ReactElement;
}

export function useCopying(): Copying {
  const bar = useRef<Snackbar>(null);
  const copy = async (text: string) => {
    await setString(text);
    bar.current?.show();
  };
  return {
    copyToClipboard: (text) => void attempt('Copying', () => copy(text)),
    snackbar: (
      <Snackbar ref={bar} theme={Theme.THEME_1}>
        <SnackbarContent theme={Theme.THEME_1} iconName="bookmark" message="Copied" />
      </Snackbar>
    ),
  };
}

/** A text that is copied by a long press. */
export const CopyableText = ({ text, onCopy }: { text: string; onCopy: Copying['copyToClipboard'] }) => (
  <Pressable accessibilityHint="Press long to copy" onLongPress={() => onCopy(text)}>
    <Text.Body theme={Theme.THEME_1}>{text}</Text.Body>
  </Pressable>
);
