import type { Ref } from 'react';
import { Snackbar, SnackbarContent, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { NotificationsKeys } from '@/i18n/translation-keys';

interface UndoDeleteSnackbarProps {
  /** Lets the parent show and dismiss the snackbar. */
  ref?: Ref<Snackbar>;
  theme?: Theme;
  testID?: string;
  undoDelete: () => void;
}

export const UndoDeleteSnackbar = ({ ref, theme, testID, undoDelete }: UndoDeleteSnackbarProps) => (
  <Snackbar ref={ref} theme={theme} testID={testID} waitsForScreenReader>
    <SnackbarContent
      theme={theme}
      message={useTranslation(NotificationsKeys.labelMessageDeleted)}
      actionLabel={useTranslation(NotificationsKeys.buttonUndo)}
      onPressAction={undoDelete}
    />
  </Snackbar>
);
