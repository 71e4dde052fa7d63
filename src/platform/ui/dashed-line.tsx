import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Line, Svg } from 'react-native-svg';

interface DashedLineProps {
  dash?: number;
  gap?: number;
  thickness?: number;
  color?: string;
  /** A vertical line fills its parent's height. */
  vertical?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A dashed line as long as its parent. Screen readers skip it. */
export function DashedLine(props: DashedLineProps) {
  const { dash = 4, gap = 4, thickness = 1, color = '#000000', vertical = false, style, testID } = props;
  const middle = thickness / 2;
  return (
    <View
      testID={testID}
      aria-hidden
      style={[vertical ? { width: thickness, alignSelf: 'stretch' } : { height: thickness, width: '100%' }, style]}
    >
      <Svg width="100%" height="100%">
        <Line
          x1={vertical ? middle : 0}
          y1={vertical ? 0 : middle}
          x2={vertical ? middle : '100%'}
          y2={vertical ? '100%' : middle}
          stroke={color}
          strokeWidth={thickness}
          strokeDasharray={[dash, gap]}
        />
      </Svg>
    </View>
  );
}
