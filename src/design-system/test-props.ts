import { automationProps } from '@/platform/automation-props';
import { os } from '@/platform/device';

/** UI automation finds an element by its test identifier on iOS and by its accessibility label on Android. */
export const testPropsWithTestIdByOS = (
  testID: string,
): { accessible: false; testID?: string; accessibilityLabel?: string } => ({
  accessible: false,
  ...(os === 'ios' ? { testID } : automationProps(testID)),
});
