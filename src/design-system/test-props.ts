import { os } from '@/platform/device';

/** UI automation finds an element by its test identifier on iOS and by its accessibility label elsewhere. */
export const testPropsWithTestIdByOS = (
  testID: string,
): { accessible: false; testID?: string; accessibilityLabel?: string } =>
  os === 'ios' ? { accessible: false, testID } : { accessible: false, accessibilityLabel: testID };
