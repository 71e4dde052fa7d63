import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Circle, Svg } from 'react-native-svg';

interface DonutChartProps {
  /** One segment each, in this order. */
  data: readonly number[];
  /** The segments' colours in order; a single one paints them all. */
  colorScale?: readonly string[];
  /** Both radii together only say how wide the ring is: the chart fills its place. */
  innerRadius?: number;
  outerRadius?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessible?: boolean;
  accessibilityLabel?: string;
}

const USUAL_COLORS = ['#1C76D5', '#FEAB10', '#4FC029', '#4B539F', '#81BFFF', '#DD6666'];

/** A ring whose segments show the shares of the values, clockwise from the top. */
export function DonutChart(props: DonutChartProps) {
  const { data, colorScale = USUAL_COLORS, innerRadius = 1, outerRadius = 2, ...view } = props;
  const width = 2 * outerRadius;
  const radius = (innerRadius + outerRadius) / 2;
  const circumference = 2 * Math.PI * radius;
  const values = data.map((value) => Math.max(0, value || 0));
  const total = values.reduce((sum, value) => sum + value, 0);
  let start = 0;
  const segments = values.map((value, index) => {
    const length = total && (value / total) * circumference;
    const offset = start;
    start += length;
    return { index, length, offset, color: colorScale[index % colorScale.length] };
  });
  return (
    <View {...view}>
      <Svg viewBox={`0 0 ${width} ${width}`} preserveAspectRatio="none" style={{ width: '100%', aspectRatio: 1 }}>
        {segments
          .filter(({ length }) => length > 0)
          .map(({ index, length, offset, color }) => (
            <Circle
              key={index}
              cx={outerRadius}
              cy={outerRadius}
              r={radius}
              fill="none"
              stroke={color}
              strokeWidth={outerRadius - innerRadius}
              strokeDasharray={[length, circumference]}
              strokeDashoffset={-offset}
              rotation={-90}
              origin={[outerRadius, outerRadius]}
            />
          ))}
      </Svg>
    </View>
  );
}
