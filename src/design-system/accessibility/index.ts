export { pressBySpace, pressLinkByEnter } from '../press-by-key';
export { AccessibilityOnly, getDisableAccessibilityProps } from './accessibility';
