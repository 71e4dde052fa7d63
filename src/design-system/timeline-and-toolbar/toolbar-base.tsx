import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ColorUtil } from '../color-util';
import { type Theme, ThemeSelector } from '../theme';
import type { ToolbarItemProps } from './toolbar-item';

type ToolbarBaseProps = {
  /** The edge of the parent at which the bar lies. */
  position?: 'top' | 'bottom';
  shadow?: boolean;
  style?: StyleProp<ViewStyle>;
  /** One or more `Toolbar.Item`. */
  children: ReactNode;
  testID?: string;
  accessibilityLabel?: string;
  /** Read on the first render only. */
  theme?: Theme;
};

function barStyles(theme?: Theme) {
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ComponentColors.Toolbar;
  const shadowColor = ColorUtil.getHexColorWithOpacity(Border, 40);
  return StyleSheet.create({
    bar: {
      position: 'absolute',
      left: 0,
      right: 0,
      zIndex: 100,
      flexDirection: 'row',
      paddingHorizontal: 10,
      paddingVertical: 8,
      backgroundColor: Background,
    },
    top: { top: 0, borderBottomWidth: 1, borderColor: Border },
    bottom: { bottom: 0, borderTopWidth: 1, borderColor: Border },
    topShadow: { boxShadow: `0 3px 1px ${shadowColor}` },
    bottomShadow: { boxShadow: `0 -3px 1px ${shadowColor}` },
    cell: { flex: 1 },
    divided: { borderRightWidth: 1, borderColor: Border, marginRight: 8, paddingRight: 8 },
  });
}

const isItem = (child: ReactNode): child is ReactElement<ToolbarItemProps> => isValidElement(child);

/** A bar at the upper or lower edge of a screen. */
export function ToolbarBase(props: ToolbarBaseProps) {
  const { position = 'top', shadow = false, style, children, testID, accessibilityLabel } = props;
  const [styles] = useState(() => barStyles(props.theme));
  const items = Children.toArray(children).filter(isItem);
  const [first] = items;
  return (
    <View
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      style={[styles.bar, styles[position], style, shadow && styles[`${position}Shadow`]]}
    >
      {items.length === 1 && first
        ? cloneElement(first, { isAlone: true })
        : items.map((item, index) => (
            <View key={item.key} style={[styles.cell, index < items.length - 1 && styles.divided]}>
              {item}
            </View>
          ))}
    </View>
  );
}
