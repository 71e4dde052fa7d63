import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme } from '@/design-system';
import { browserStyle } from '@/platform/ui/browser-extras';

interface Props {
  icon: ImageSourcePropType;
  /** Without a text, nothing is rendered. */
  text: string | null | undefined;
  /** The test ids of the line and of its text. */
  testID?: string;
  textTestID: string;
  theme?: Theme;
}

/** An icon with a text, such as a date or a place. */
export function IconLine({ icon, text, testID, textTestID, theme }: Props) {
  if (!text) return null;
  return (
    <View {...(testID && testPropsWithTestIdByOS(testID))} style={styles.line}>
      <Image source={icon} accessible={false} resizeMode="contain" style={styles.icon} />
      <Text.Body {...testPropsWithTestIdByOS(textTestID)} theme={theme} style={styles.text}>
        {text}
      </Text.Body>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 8 },
  icon: { width: 18, height: 18, marginTop: 1, marginRight: 12 },
  text: { flex: 1, ...browserStyle({ wordWrap: 'anywhere' }) },
});
