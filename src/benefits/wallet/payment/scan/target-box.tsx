import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text, type Theme } from '@/design-system';
import { TARGET_BOX_WIDTH } from './sort-qrcodes';

/** A dark mask with a clear square, in which the user should hold the QR code. */
export function TargetBox({ theme, title }: { theme: Theme; title?: string }) {
  const { width } = useWindowDimensions();
  const side = TARGET_BOX_WIDTH * width;
  const column = { width: (width - side) / 2 };
  return (
    <View testID="targetBoxContainer" pointerEvents="none" style={StyleSheet.absoluteFill}>
      <View testID="targetBoxRowOne" style={[styles.mask, styles.above]}>
        <Text.Body testID="targetBoxText" theme={theme} weight="bold" style={styles.title}>
          {title}
        </Text.Body>
      </View>
      <View testID="targetBoxRowTwo" style={[styles.row, { height: side }]}>
        <View testID="targetBoxRowTwoColOne" style={[styles.dark, column]} />
        <View testID="targetBox" style={[styles.box, { width: side }]} />
        <View testID="targetBoxRowTwoColThree" style={[styles.dark, column]} />
      </View>
      <View testID="targetBoxRowThree" style={styles.mask} />
    </View>
  );
}

const dark = { backgroundColor: 'rgba(0, 0, 0, 0.6)' };

const styles = StyleSheet.create({
  dark,
  mask: { ...dark, flex: 1 },
  above: { justifyContent: 'flex-end', alignItems: 'center' },
  title: { fontSize: 16, color: 'white', textAlign: 'center', marginBottom: 8 },
  row: { flexDirection: 'row' },
  box: { borderWidth: 2, borderColor: 'white' },
});
