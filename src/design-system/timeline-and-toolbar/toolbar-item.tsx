import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text } from '../text';
import { shrinkingText } from '../text/shrinking-text';
import { type Theme, ThemeSelector } from '../theme';

export type ToolbarItemProps = {
  /** The title. A plain string gets the usual text style. */
  children?: ReactNode;
  /** A text in the colour of links, at the end of the item. */
  actionLabel?: string;
  iconImageSrc?: ImageSourcePropType;
  onPress?: () => void;
  /** Set by `Toolbar.Base`. */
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
    // 8 for the item, and 8 for the bar's padding, which belongs to the touch area.
    paddingVertical: 16,
    marginVertical: -8,
  },
  // Shrinks and grows from the width of the title, so that a long action label leaves space for it.
  title: { flexGrow: 1, flexShrink: 1, alignItems: 'center' },
  words: { maxWidth: '100%' },
  centred: { textAlign: 'center' },
  atStart: { alignItems: 'flex-start' },
  beforeAction: { marginRight: 8 },
  icon: { width: 16, height: 16, marginRight: 8 },
  action: shrinkingText,
});
