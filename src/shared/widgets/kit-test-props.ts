import { IsDevelopment } from '@/base/environment';
import type { TestProps } from '@/design-system/test-props';
import { automationProps } from '@/platform/automation-props';

export { testPropsWithTestIdByOS } from '@/design-system/test-props';

/** Nothing in production builds. */
export const testProps = (label?: string, suffix = ''): TestProps =>
  IsDevelopment && label ? { accessible: false, ...automationProps(label + suffix) } : {};

/** Nothing in production builds. */
export const testPropsWithTestId = (testID?: string, suffix = ''): TestProps =>
  IsDevelopment && testID ? { accessible: false, ...automationProps(testID + suffix), testID } : {};
