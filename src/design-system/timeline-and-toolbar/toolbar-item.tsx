import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text } from '../text';
import { shrinkingText } from '../text/shrinking-text';
import { type Theme, ThemeSelector } from '../theme';

export type ToolbarItemProps = {
  /** The title; a plain text gets the style of one. */
  children?: ReactNode;
  /** Link-coloured words at the item's end. */
  actionLabel?: string;
  iconImageSrc?: ImageSourcePropType;
  onPress?: () => void;
  /** The bar's to set. */
  isAlone?: boolean;
  testID?: string;
  theme?: Theme;
};

export function ToolbarItem(props: ToolbarItemProps) {
  const { children, actionLabel, iconImageSrc, onPress, isAlone = false, testID = 'toolbar-item', theme } = props;
  const { Hyperlink } = ThemeSelector.getThemeStyle(theme).TextColors;
  const startsLeft = isAlone || Boolean(actionLabel);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...testPropsWithTestIdByOS(testID)}
      onPress={onPress}
      style={styles.item}
    >
      <View style={[styles.title, startsLeft && styles.atStart, actionLabel && styles.beforeAction]}>
        {typeof children === 'string' ? (
          <Text.Body theme={theme} style={[styles.words, !startsLeft && styles.centred]}>
            {children}
          </Text.Body>
        ) : (
          children
        )}
      </View>
      {iconImageSrc && (
        <Image
          source={iconImageSrc}
          testID={`${testID}-action-icon`}
          tintColor={Hyperlink}
          resizeMode="contain"
          style={styles.icon}
        />
      )}
      {actionLabel ? (
        <Text.H5 theme={theme} testID={`${testID}-action-label`} style={[styles.action, { color: Hyperlink }]}>
          {actionLabel}
        </Text.H5>
      ) : null}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  item: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    // Its own 8, and the bar's, which belong to the touch target.
    paddingVertical: 16,
    marginVertical: -8,
  },
  // From its own width on, so that a long action leaves it its share.
  title: { flexGrow: 1, flexShrink: 1, alignItems: 'center' },
  words: { maxWidth: '100%' },
  centred: { textAlign: 'center' },
  atStart: { alignItems: 'flex-start' },
  beforeAction: { marginRight: 8 },
  icon: { width: 16, height: 16, marginRight: 8 },
  action: shrinkingText,
});
