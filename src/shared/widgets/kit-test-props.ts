import { IsDevelopment } from '@/base/environment';
import type { TestProps } from '@/design-system/test-props';
import { automationProps } from '@/platform/automation-props';

export { testPropsWithTestIdByOS } from '@/design-system/test-props';

/** Nothing in production builds. */
export const testProps = (label?: string, suffix = ''): TestProps =>
  IsDevelopment && label ? { accessible: false, ...automationProps(label + suffix) } : {};

/** A test identifier in every build; in development builds the label says the same. */
export const labelledTestId = (testID: string): TestProps => ({ ...testProps(testID), testID });

/** Nothing in production builds. */
export const testPropsWithTestId = (testID?: string, suffix = ''): TestProps =>
  IsDevelopment && testID ? { accessible: false, ...automationProps(testID + suffix), testID } : {};
