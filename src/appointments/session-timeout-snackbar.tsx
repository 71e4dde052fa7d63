import type { Ref } from 'react';
import { Snackbar, SnackbarContent, type Theme } from '@/design-system';

/** Tells the user that the session has ended. The parent shows it through its ref. */
export function SessionTimeoutSnackbar({ ref, theme }: { ref: Ref<Snackbar>; theme?: Theme }) {
  return (
    <Snackbar ref={ref} theme={theme} testID="session-timeout-snackbar">
      <SnackbarContent
        theme={theme}
        iconName="clock-o"
        message="Session timeout"
        testID="session-timeout-snackbar-content"
      />
    </Snackbar>
  );
}
