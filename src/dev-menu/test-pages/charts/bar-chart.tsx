/*
 * Draws a bar chart as SVG whose whole geometry follows from the given width. The height comes
 * from a fixed ratio, the axis lies above a strip for the labels, and two local functions turn an
 * index into a place and a value into a height. Each bar is then drawn upwards from the axis with
 * its label below.
 */
import { View } from 'react-native';
import { Line, Rect, Svg, Text } from 'react-native-svg';
import { ThemeSelector } from '@/design-system';
import type { ChartProps } from './chart-view';

export interface BarChartProps extends ChartProps {
  width: number;
  /** The labels and values of the bars, from left to right. */
  data: readonly { x: string; y: number }[];
  /** The values at the axis and at the top. By default, from 0 to the largest value. */
  domain?: readonly [lowest: number, highest: number];
  barColor?: string;
  axisColor?: string;
}

const WIDTH_TO_HEIGHT = 335 / 92;
/**
 * The side margin leaves room for the outer labels, which are centred under their bars and so
 * extend beyond them.
 */
const [TOP, BOTTOM, SIDE] = [16, 20, 35];
const BAR_WIDTH = 4;

/** Thin bars above their labels. */
export function BarChart({ theme, width, data, domain, barColor = '#ffc000', ...props }: BarChartProps) {
  const { ComponentColors, TextColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  // The default colour depends on the theme and can't stand in the parameter list. Taking
  // axisColor out also keeps it from being passed to the view.
  const { axisColor = ComponentColors.Slider.Track.Primary.Background, ...view } = props;
  const { fontSize, letterSpacing, fontFamily } = TextStyles.xsmallBold;
  const height = width / WIDTH_TO_HEIGHT;
  const axis = height - BOTTOM;
  // The extra 0 keeps the maximum finite when there is no data.
  const [lowest, highest] = domain ?? [0, Math.max(0, ...data.map(({ y }) => y))];
  // Spreads the bars evenly between the margins: three bars at width 335 stand at 35, 167.5 and
  // 300. A single bar goes to the middle, as the formula would divide 0 by 0.
  const placeOf = (index: number) =>
    data.length > 1 ? SIDE + (index / (data.length - 1)) * (width - 2 * SIDE) : width / 2;
  const heightOf = (value: number) => {
    // Equal limits, as with zeros only, would also mean a division by zero. With the domain 10 to
    // 30, the value 20 gives 0.5.
    const share = highest > lowest ? (value - lowest) / (highest - lowest) : 0;
    // Values outside the domain end at the axis or at the top instead of leaving the drawing.
    return Math.min(Math.max(share, 0), 1) * (axis - TOP);
  };
  return (
    <View {...view}>
      <Svg width={width} height={height}>
        <Line x1={0} x2={width} y1={axis} y2={axis} stroke={axisColor} />
        {data.map(({ x: label, y: value }, index) => {
          const place = placeOf(index);
          const barHeight = heightOf(value);
          // SVG counts y downwards, so a bar starts at the axis less its height. The keys contain
          // the index, so equal labels don't clash.
          return [
            <Rect
              key={`bar ${index}`}
              x={place - BAR_WIDTH / 2}
              y={axis - barHeight}
              width={BAR_WIDTH}
              height={barHeight}
              rx={BAR_WIDTH / 2}
              fill={barColor}
            />,
            <Text
              key={`label ${index}`}
              x={place}
              y={axis + 5 + fontSize}
              textAnchor="middle"
              fill={TextColors.Secondary}
              fontWeight={700}
              {...{ fontSize, letterSpacing, fontFamily }}
            >
              {label}
            </Text>,
          ];
        })}
      </Svg>
    </View>
  );
}
