import { StatusBar, type StatusBarProps } from 'react-native';
import { useIsPageInFront } from '@/platform/ui/use-is-page-in-front';

/** Screens without the focus stay mounted below, so they must not render their status bar. */
export function FocusAwareStatusBar(props: StatusBarProps) {
  return useIsPageInFront() ? <StatusBar {...props} /> : null;
}
