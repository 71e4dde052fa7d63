import type { AutomationProps } from './automation-props';

// No label at all without words: an undefined one would take the place of another that the element has.
export const automationProps = (identifier: string | undefined, words?: string): AutomationProps =>
  words ? { testID: identifier, accessibilityLabel: words } : { testID: identifier };
