import { automationProps } from '@/platform/automation-props';
import { os } from '@/platform/device';
import { IsDevelopment } from './environment';

// UI automation finds an element by its test identifier on iOS and by its accessibility label on Android.

interface TestProps {
  accessible?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

export const testPropsWithTestIdByOS = (testID?: string, accessible = false): TestProps => ({
  accessible,
  ...(os === 'ios' ? { testID } : automationProps(testID)),
});

/** Nothing in production builds. */
export const testProps = (label?: string, suffix = ''): TestProps =>
  IsDevelopment && label ? { accessible: false, ...automationProps(label + suffix) } : {};

/** A test identifier in every build; in development builds the label says the same. */
export const labelledTestId = (testID: string): TestProps => ({ ...testProps(testID), testID });

/** Nothing in production builds. */
export const testPropsWithTestId = (testID?: string, suffix = ''): TestProps =>
  IsDevelopment && testID ? { accessible: false, ...automationProps(testID + suffix), testID } : {};
