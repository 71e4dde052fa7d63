export interface AutomationProps {
  testID?: string;
  accessibilityLabel?: string;
}

/**
 * For an element that UI automation finds by its accessibility label. In the browser it looks for the test identifier, and
 * the label is free for what screen readers say: `words`, or without them the element's own text.
 */
export const automationProps = (identifier: string | undefined, _words?: string): AutomationProps => ({
  accessibilityLabel: identifier,
});
