import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { shrinkingText } from '../text/shrinking-text';
import { ThemeSelector } from '../theme';
import { Badge } from './badge';
import { BarRow, type BarRowProps } from './bar-row';

export type BarSelectorProps = BarRowProps & {
  title?: string;
  titleSize?: 'default' | 'larger';
  textStyle?: 'default' | 'hyperlink';
  /** A count next to the title. Hidden if it is 0. */
  badgeCount?: number;
  /** Test id of the count. */
  badgeName?: string;
  caretStyle?: StyleProp<TextStyle>;
  /** Adds a top border. */
  isFirstElement?: boolean;
  titleStyle?: StyleProp<TextStyle>;
};

/** A row of a menu. */
export function BarSelector({
  title,
  titleSize = 'default',
  textStyle = 'default',
  disabled = false,
  badgeCount = 0,
  badgeName,
  isFirstElement = true,
  titleStyle,
  children,
  ...rowProps
}: BarSelectorProps) {
  const [theme] = useState(rowProps.theme);
  const { TextStyles, TextColors } = ThemeSelector.getThemeStyle(theme);
  const grey = disabled ? TextColors.Disabled : undefined;
  return (
    <BarRow {...rowProps} disabled={disabled} hasTopBorder={isFirstElement} caretColor={grey}>
      <View style={styles.titleLine}>
        <Text
          allowFontScaling={false}
          style={[
            titleSize === 'default' ? TextStyles.bodySemiBold : TextStyles.h4,
            styles.title,
            textStyle === 'hyperlink' && { color: TextColors.Hyperlink },
            disabled && { color: grey },
            titleStyle,
          ]}
        >
          {title}
        </Text>
        {badgeCount > 0 && <Badge badgeNumber={badgeCount} badgeName={badgeName} theme={theme} />}
      </View>
      {children}
    </BarRow>
  );
}

const styles = StyleSheet.create({
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  title: shrinkingText,
});
