import { IsDevelopment } from '@/base/environment';
import { automationProps } from '@/platform/automation-props';
import { os } from '@/platform/device';

export interface TestProps {
  accessible?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

/** Nothing in production builds. */
export const testProps = (label?: string, suffix = ''): TestProps =>
  IsDevelopment && label ? { accessible: false, ...automationProps(label + suffix) } : {};

/** Nothing in production builds. */
export const testPropsWithTestId = (testID?: string, suffix = ''): TestProps =>
  IsDevelopment && testID ? { accessible: false, ...automationProps(testID + suffix), testID } : {};

export const testPropsWithTestIdByOS = (testID?: string, accessible = false): TestProps => ({
  accessible,
  ...(os === 'ios' ? { testID } : automationProps(testID)),
});
