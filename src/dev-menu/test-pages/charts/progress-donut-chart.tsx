/*
 * Draws two ring outlines on top of each other: a full ring in the background colour, and over it
 * a sector for the percentage. One percent is 3.6 degrees, so 25 ends at 90 degrees. At 0 the
 * upper outline is empty, and from 100 on it is a whole ring.
 */
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { ThemeSelector } from '@/design-system';
import type { ChartProps } from './chart-view';
import { ringSector } from './ring-sector';

interface ProgressDonutChartProps extends ChartProps {
  /** From 0 to 100. */
  percent: number;
  fillColor?: string;
  backgroundColor?: string;
}

const SIDE = 414;
/**
 * The ring reaches the edge of the view box at 207, and its hole has a radius of 103.5.
 */
const RING = { centre: [SIDE / 2, SIDE / 2], innerRadius: SIDE / 4, outerRadius: SIDE / 2, startAngle: 0 } as const;

/** A ring that fills clockwise from the top. */
export function ProgressDonutChart({ theme, percent, fillColor = '#ffc000', ...props }: ProgressDonutChartProps) {
  const { Background } = ThemeSelector.getThemeStyle(theme).ComponentColors.Slider.Track.Primary;
  const { backgroundColor = Background, ...view } = props;
  return (
    <View {...view}>
      <Svg viewBox={`0 0 ${SIDE} ${SIDE}`} style={styles.ring}>
        <Path d={ringSector({ ...RING, endAngle: 360, cornerRadius: 0 })} fill={backgroundColor} />
        <Path d={ringSector({ ...RING, endAngle: percent * 3.6, cornerRadius: 50 })} fill={fillColor} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ ring: { width: '100%', aspectRatio: 1 } });
