import { Image, StyleSheet, View } from 'react-native';
import artworkEmpty from '@/assets/shared/artwork-empty.png';
import { Text, type Theme } from '@/design-system';

interface NoListViewProps {
  theme?: Theme;
  headerText: string;
  bodyText?: string;
  /** Prefix of all test ids. */
  testID: string;
}

/** Shown in place of an empty list or history. */
export function NoListView({ theme, headerText, bodyText, testID }: NoListViewProps) {
  const id = `${testID}-no-list`;
  return (
    <View testID={id} style={styles.column}>
      <Image source={artworkEmpty} accessible={false} testID={`${id}-image`} style={styles.artwork} />
      <Text.H4 theme={theme} testID={`${id}-header`} style={styles.header}>
        {headerText}
      </Text.H4>
      <Text.Body theme={theme} testID={`${id}-body`} style={styles.body}>
        {bodyText}
      </Text.Body>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  artwork: { marginTop: 40, marginBottom: 24 },
  header: { textAlign: 'center', marginBottom: 8 },
  body: { textAlign: 'center', width: 264 },
});
