import { IsDevelopment } from '@/base/environment';
import { os } from '@/platform/device';

export interface TestProps {
  accessible?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

/** Nothing in production builds. */
export const testProps = (label?: string, suffix = ''): TestProps =>
  IsDevelopment && label ? { accessible: false, accessibilityLabel: label + suffix } : {};

/** Nothing in production builds. */
export const testPropsWithTestId = (testID?: string, suffix = ''): TestProps =>
  IsDevelopment && testID ? { accessible: false, accessibilityLabel: testID + suffix, testID } : {};

export const testPropsWithTestIdByOS = (testID?: string, accessible = false): TestProps =>
  os === 'ios' ? { accessible, testID } : { accessible, accessibilityLabel: testID };
