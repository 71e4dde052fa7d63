import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { os } from '@/platform/device';
import { Colors } from './app-theme';

interface LoadingIndicatorProps {
  testID?: string;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  size?: ActivityIndicatorProps['size'];
}

/** A spinner that covers its parent. */
export function LoadingIndicator({ testID, backgroundColor = Colors.WHITE, style, size }: LoadingIndicatorProps) {
  const isIos = os === 'ios';
  return (
    <View
      {...testPropsWithTestIdByOS(testID, true)}
      accessibilityLabel="loading"
      accessibilityRole="progressbar"
      style={[styles.overlay, { backgroundColor }, style]}
    >
      <ActivityIndicator size={size ?? (isIos ? 'large' : 40)} color={isIos ? 'gray' : '#2B4558'} />
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
});
