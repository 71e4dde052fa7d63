/*
 * Renders a close icon as a button for emptying a field. It holds no text itself: the owner does
 * the clearing in `onPress`.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { testProps } from '@/base/test-props';
import { keepsInputFocus } from '@/design-system';
import { touchArea } from '@/platform/ui/touch-area';
import { Colors } from '@/shared/widgets/app-theme';

interface ClearButtonProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** The label of the field that the button clears. */
  accessibilityLabel?: string;
}

/**
 * The name is "clear" plus the field's label, or just "clear" without one, as `trim` removes the
 * space. `TextField` shows this button only while it has the focus, so a press must not take the
 * focus away first.
 */
export const ClearButton = ({ onPress, style, testID, accessibilityLabel }: ClearButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={`clear ${accessibilityLabel ?? ''}`.trim()}
    {...touchArea(12)}
    {...keepsInputFocus}
    onPress={onPress}
    style={style}
    testID={testID}
  >
    <MaterialIcons name="close" size={18} color={Colors.PLACEHOLDER} {...testProps(accessibilityLabel, 'Clear')} />
  </TouchableOpacity>
);
