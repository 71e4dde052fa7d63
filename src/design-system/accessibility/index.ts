export { AccessibilityOnly, getDisableAccessibilityProps } from './accessibility';
