import { LinearGradient } from 'expo-linear-gradient';
import { Image, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';

type CircularIconButtonProps = {
  imageUrl?: string;
  title?: string;
  onPress?: () => void;
  diameter?: number;
  gradient1?: string;
  gradient2?: string;
  borderColor?: string;
  /** Style of the outer circle. */
  style?: StyleProp<ViewStyle>;
  theme?: Theme;
  testID?: string;
  accessibilityLabel?: string;
  accessible?: boolean;
};

/** A round picture in a light ring, with a caption below. */
export function CircularIconButton({
  imageUrl,
  title,
  onPress,
  diameter = 62,
  gradient1 = '#f6faff',
  gradient2 = '#dfe9fc',
  borderColor,
  style,
  theme,
  ...touchableProps
}: CircularIconButtonProps) {
  const { Card } = ThemeSelector.getThemeStyle(theme).ComponentColors;
  const circle = { width: diameter, height: diameter, backgroundColor: Card.Primary.Background };
  return (
    <TouchableOpacity accessibilityRole="button" {...touchableProps} onPress={onPress} style={styles.column}>
      <View style={[styles.circle, circle, style]}>
        <LinearGradient
          colors={[gradient1, gradient2]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={[styles.ring, { borderColor: borderColor ?? Card.Primary.Text }]}
        >
          {imageUrl ? <Image source={{ uri: imageUrl }} style={styles.picture} resizeMode="cover" /> : null}
        </LinearGradient>
      </View>
      <Text.H5>{title}</Text.H5>
    </TouchableOpacity>
  );
}

const ROUND = 9999;

const styles = StyleSheet.create({
  column: { flexDirection: 'column', alignItems: 'center' },
  circle: { borderRadius: ROUND, padding: 3, marginBottom: 5, boxShadow: '0 1px 3px rgba(0, 0, 0, 0.12)' },
  ring: { flex: 1, borderRadius: ROUND, borderWidth: 1, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
