import { IsDevelopment } from './environment';

// UI automation finds an element by its test identifier on every system; Android has it as the resource id. It never stands in
// for the accessibility label: screen readers would say it instead of the element's own text.

interface TestProps {
  accessible?: boolean;
  testID?: string;
}

/** `accessible` false makes iPhones pass over a text or a touchable: for ornaments, and rows whose parts are read one by one. */
export const testPropsWithTestIdByOS = (testID?: string, accessible?: boolean): TestProps => ({ accessible, testID });

/** Nothing in production builds. */
export const testProps = (label?: string, suffix = ''): TestProps =>
  IsDevelopment && label ? { testID: label + suffix } : {};

/** Nothing in production builds. */
export const testPropsWithTestId = (testID?: string): TestProps => testProps(testID);
