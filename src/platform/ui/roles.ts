import { type AccessibilityRole, Platform } from 'react-native';

// VoiceOver doesn't know the roles "tab" and "combobox". It would only read the text, without a hint that it can be pressed.
const orButton = (role: AccessibilityRole) => (Platform.OS === 'ios' ? 'button' : role);

export const TAB = orButton('tab');
export const COMBOBOX = orButton('combobox');
