/*
 * Draws a shallow arc that fills from left to right, with a label under its curve and three
 * amounts in a row below. The same function builds the grey track and the filled part; they differ
 * only in the end angle. The drawing has fixed inner coordinates and is scaled to the width of the
 * view.
 */
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { formatCurrency } from '@/base/format-currency';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, ThemeSelector } from '@/design-system';
import type { ChartProps } from './chart-view';
import { ringSector } from './ring-sector';

interface CrescentChartProps extends ChartProps {
  value: number;
  min: number;
  max: number;
  label: string;
  fillColor?: string;
  backgroundColor?: string;
}

/** Only the top of the ring is visible. */
const [WIDTH, HEIGHT] = [414, 62.5];
/**
 * The angle of the full arc in degrees. Half of it lies on either side of the top, from -26 to 26.
 */
const SWEEP = 52;
/**
 * The centre lies far below the visible area. Its x is half of 414, and its y equals the outer
 * radius, so the arc just touches the upper edge. The ring is 479 - 460 = 19 thick. Changing one
 * of these numbers alone moves the arc out of its frame.
 */
const ARC = {
  centre: [207, 479],
  innerRadius: 460,
  outerRadius: 479,
  startAngle: -SWEEP / 2,
  cornerRadius: 30,
} as const;

/** The part of the arc that is filled, from 0 to 1. */
const shareOf = (value: number, max: number) => (max > 0 ? Math.min(Math.max(value / max, 0), 1) : 0);

/** Shows on a shallow arc how much of an amount is used. */
export function CrescentChart({ theme, value, min, max, label, ...props }: CrescentChartProps) {
  const { ComponentColors, TextColors } = ThemeSelector.getThemeStyle(theme);
  // The colours are taken out here because their defaults need the theme, and so that only real
  // view props reach the outer view.
  const {
    fillColor = ComponentColors.ProgressBar.Active.Background,
    backgroundColor = ComponentColors.Slider.Track.Primary.Background,
    ...view
  } = props;
  // A share of 0 ends where the arc starts, 0.5 ends at the top and 1 at 26 degrees. For 229.4 of
  // 500 the share is 0.4588, so the filled part ends at about -2.1 degrees.
  const arcTo = (share: number) => ringSector({ ...ARC, endAngle: ARC.startAngle + share * SWEEP });
  // The track is drawn first, since later SVG paths cover earlier ones.
  return (
    <View {...view}>
      <Svg viewBox={`0 0 ${WIDTH} ${HEIGHT}`} style={styles.arc}>
        <Path d={arcTo(1)} fill={backgroundColor} />
        <Path d={arcTo(shareOf(value, max))} fill={fillColor} />
      </Svg>
      <View style={styles.labelPlace}>
        <Text.Form theme={theme} weight="semi-bold" style={[styles.label, { color: TextColors.Secondary }]}>
          {label}
        </Text.Form>
      </View>
      <View style={styles.amounts}>
        <Text.Body theme={theme} weight="semi-bold" {...testPropsWithTestIdByOS('crescent-min')}>
          {formatCurrency(min)}
        </Text.Body>
        <Text.H3 theme={theme} {...testPropsWithTestIdByOS('crescent-value')}>
          {formatCurrency(value)}
        </Text.H3>
        <Text.Body theme={theme} weight="semi-bold" {...testPropsWithTestIdByOS('crescent-max')}>
          {formatCurrency(max)}
        </Text.Body>
      </View>
    </View>
  );
}

/**
 * The aspect ratio repeats that of the viewBox, so the drawing fills its area without empty
 * margins.
 */
const styles = StyleSheet.create({
  arc: { width: '100%', aspectRatio: WIDTH / HEIGHT },
  // Has no height, so that the label ends at the lower edge of the arc's area.
  labelPlace: { height: 0, justifyContent: 'flex-end' },
  label: { textAlign: 'center', marginBottom: 3 },
  amounts: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
});
