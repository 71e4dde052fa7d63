import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Theme } from '../theme';
import { BarSelector, type BarSelectorProps } from './bar-selector';

type BarSelectorGroupProps = {
  /** One row each. Their own `style` and `titleSize` have no effect. */
  attributes: readonly BarSelectorProps[];
  theme?: Theme;
  sideMargin?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Of every row. */
  selectorStyle?: StyleProp<ViewStyle>;
  titleSize?: BarSelectorProps['titleSize'];
};

/** A menu whose rows share their borders. */
export function BarSelectorGroup(props: BarSelectorGroupProps) {
  const { attributes, theme, sideMargin, style, selectorStyle, titleSize } = props;
  return (
    <View style={style}>
      {attributes.map((row, index) => (
        <BarSelector
          key={index}
          isFirstElement={index === 0}
          theme={theme}
          sideMargin={sideMargin}
          {...row}
          style={selectorStyle}
          titleSize={titleSize}
        />
      ))}
    </View>
  );
}
