import { automationProps } from '@/platform/automation-props';
import { os } from '@/platform/device';

export interface TestProps {
  accessible?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

/** UI automation finds an element by its test identifier on iOS and by its accessibility label on Android. */
export const testPropsWithTestIdByOS = (testID?: string, accessible = false): TestProps => ({
  accessible,
  ...(os === 'ios' ? { testID } : automationProps(testID)),
});
