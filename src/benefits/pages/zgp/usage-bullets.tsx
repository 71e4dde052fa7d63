/*
 * Renders a heading with a bulleted list below it, in the order given.
 */
import { StyleSheet, View } from 'react-native';
import { Text, type Theme } from '@/design-system';

interface UsageBulletsProps {
  header: string;
  /**
   * Each text is also the React key of its bullet, so equal texts in one list would clash.
   */
  bulletItems: readonly string[];
  theme?: Theme;
}

export const UsageBullets = ({ header, bulletItems, theme }: UsageBulletsProps) => (
  <View style={styles.block}>
    <Text.H4 theme={theme} accessibilityRole="header" style={styles.header}>
      {header}
    </Text.H4>
    {bulletItems.map((item) => (
      <Text.Body key={item} theme={theme} bulleted>
        {item}
      </Text.Body>
    ))}
  </View>
);

const styles = StyleSheet.create({
  block: { marginTop: 24 },
  header: { marginBottom: 8 },
});
