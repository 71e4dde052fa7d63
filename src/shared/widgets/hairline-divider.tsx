import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from './app-theme';

export const HairlineDivider = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[styles.line, style]} />;

const styles = StyleSheet.create({
  line: { width: '100%', borderBottomWidth: 1, borderBottomColor: Colors.BORDER },
});
