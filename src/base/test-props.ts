import { IsDevelopment } from './environment';

// UI tests find elements by their `testID` on every platform. On Android it becomes the resource id. Don't use it as
// the accessibility label: screen readers would read it out in place of the element's own text.

interface TestProps {
  accessible?: boolean;
  testID?: string;
}

/**
 * With `accessible` false, the screen reader of iPhones skips a text or touchable. Use it for ornaments, and for rows
 * whose parts are read one by one.
 */
export const testPropsWithTestIdByOS = (testID?: string, accessible?: boolean): TestProps => ({ accessible, testID });

/** Empty outside of development builds. */
export const testProps = (label?: string, suffix = ''): TestProps =>
  IsDevelopment && label ? { testID: label + suffix } : {};

/** Empty outside of development builds. */
export const testPropsWithTestId = (testID?: string): TestProps => testProps(testID);
