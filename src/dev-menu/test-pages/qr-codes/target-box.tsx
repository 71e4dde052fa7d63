import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { testPropsWithTestId } from '@/base/test-props';
import { Text, ThemeSelector } from '@/design-system';

const { TextColors, ViewColors } = ThemeSelector.getThemeStyle();

/** The frame into which users should hold a code. It is only a guide: the camera reads codes anywhere in its view. */
export function TargetBox() {
  const { width } = useWindowDimensions();
  const side = 0.8 * width;
  const column = { width: 0.1 * width };
  return (
    <View {...testPropsWithTestId('targetBoxContainter')} style={styles.cover}>
      <View {...testPropsWithTestId('targetBoxRowOne')} style={[styles.mask, styles.band, styles.above]}>
        <Text.Body {...testPropsWithTestId('targetBoxText')} weight="bold" style={styles.title}>
          Scan QR Code
        </Text.Body>
      </View>
      <View {...testPropsWithTestId('targetBoxRowTwo')} style={{ flexDirection: 'row', height: side }}>
        <View {...testPropsWithTestId('targetBoxRowTwoColOne')} style={[styles.mask, column]} />
        <View {...testPropsWithTestId('targetBox')} style={[styles.box, { width: side }]} />
        <View {...testPropsWithTestId('targetBoxRowTwoColThree')} style={[styles.mask, column]} />
      </View>
      <View {...testPropsWithTestId('targetBoxRowThree')} style={[styles.mask, styles.band]} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  mask: { backgroundColor: 'rgba(40,40,40,0.24)' },
  band: { flex: 1 },
  above: { justifyContent: 'flex-end' },
  title: { fontSize: 16, textAlign: 'center', color: TextColors.Tertiary },
  box: { borderWidth: 2, borderRadius: 2, borderColor: ViewColors.Section.Primary.Border },
});
