import { type AccessibilityRole, Platform } from 'react-native';

// iOS has no word for a tab or for a field that opens a list: its screen reader would only say their texts, and nobody
// would know that they can be pressed.
const orButton = (role: AccessibilityRole) => (Platform.OS === 'ios' ? 'button' : role);

export const TAB = orButton('tab');
export const COMBOBOX = orButton('combobox');
