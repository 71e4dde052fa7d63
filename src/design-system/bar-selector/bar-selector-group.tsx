import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Theme } from '../theme';
import { BarSelector, type BarSelectorProps } from './bar-selector';

type BarSelectorGroupProps = {
  /** The props of each row, except `style` and `titleSize`: the group sets these for all rows. */
  attributes: readonly BarSelectorProps[];
  theme?: Theme;
  sideMargin?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Style of every row. */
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
