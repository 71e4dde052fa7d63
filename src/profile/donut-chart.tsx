import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Circle, Svg } from 'react-native-svg';

interface DonutChartProps {
  /** The value of each segment. */
  data: readonly number[];
  /** The colour of each segment. A single colour is used for all of them. */
  colorScale?: readonly string[];
  /** Only the ratio of the two radii matters. It sets the width of the ring, which always fills the view. */
  innerRadius?: number;
  outerRadius?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessible?: boolean;
  accessibilityLabel?: string;
}

const USUAL_COLORS = ['#1C76D5', '#FEAB10', '#4FC029', '#4B539F', '#81BFFF', '#DD6666'];

/** A ring with a segment for the share of each value, clockwise from the top. */
export function DonutChart(props: DonutChartProps) {
  const { data, colorScale = USUAL_COLORS, innerRadius = 1, outerRadius = 2, ...view } = props;
  const width = 2 * outerRadius;
  const radius = (innerRadius + outerRadius) / 2;
  const circumference = 2 * Math.PI * radius;
  const values = data.map((value) => Math.max(0, value || 0));
  const total = values.reduce((sum, value) => sum + value, 0);
  // Each segment is a dashed circle with a single dash. The offset moves the dash behind the segments before it.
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
