import type { ComponentProps, RefObject } from 'react';
import { Snackbar, SnackbarContent } from '@/design-system';

interface Props
  extends Partial<Pick<ComponentProps<typeof Snackbar>, 'animationDuration' | 'displayDuration' | 'theme'>> {
  ref: RefObject<Snackbar | null>;
}

export const ChangesSavedSnackbar = ({ ref, ...props }: Props) => (
  <Snackbar ref={ref} {...props}>
    <SnackbarContent
      theme={props.theme}
      message="Changes saved"
      actionLabel="Dismiss"
      onPressAction={() => ref.current?.dismiss()}
    />
  </Snackbar>
);
