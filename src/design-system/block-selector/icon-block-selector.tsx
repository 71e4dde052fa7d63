import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useId } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { useWholeWords } from '../text/whole-words';
import { scale, type Theme, ThemeSelector } from '../theme';
import { chosen } from './block-selector-state';

type IconBlockSelectorProps = {
  title: string;
  secondaryTitle?: string;
  imageSource?: ImageSourcePropType;
  selected?: boolean;
  disabled?: boolean;
  /** Called with the opposite of `selected`. */
  onPress: (newSelected: boolean) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  theme?: Theme;
};

function lookOf(selected: boolean, disabled: boolean, theme?: Theme) {
  const { ComponentColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  const { Selector, Button } = ComponentColors;
  const { Background, Border, Text: color } = selected ? Selector.Active : Selector.Primary;
  const tile = { backgroundColor: disabled ? Button.Disabled.Background : Background, borderColor: Border };
  if (disabled) {
    const grey = { color: Button.Disabled.Text };
    return { tile, title: [TextStyles.bodySemiBold, grey], secondaryTitle: [TextStyles.h5, grey] };
  }
  return {
    tile,
    title: [selected ? TextStyles.bodySemiBold : TextStyles.body, { color }],
    secondaryTitle: [TextStyles.h5Regular, { color }],
  };
}

/** A square tile with a title. Above it is a picture, or a tick if the tile is selected. */
export function IconBlockSelector(props: IconBlockSelectorProps) {
  const { title, secondaryTitle, imageSource, selected = false, disabled = false, onPress, style, theme } = props;
  const { testID = 'IconBlockSelector', accessibilityLabel } = props;
  const id = useId();
  const { onLayout, sizeOf } = useWholeWords();
  const { IconStyles, ComponentColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  const look = lookOf(selected, disabled, theme);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...chosen(selected)}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      // Only the title is the label: browsers would add the character of the tick's icon font.
      aria-labelledby={accessibilityLabel ? undefined : id}
      activeOpacity={disabled ? 1 : 0.2}
      disabled={disabled}
      onPress={() => onPress(!selected)}
      style={[styles.tile, look.tile, style]}
    >
      {selected || imageSource ? (
        <View style={styles.top}>
          {selected ? (
            <View testID="selectionIcon">
              <FontAwesome
                name="check"
                style={[IconStyles.AppIcons.Base, { color: ComponentColors.Selector.Active.Icon }]}
              />
            </View>
          ) : (
            <Image testID="iconImage" source={imageSource} resizeMode="contain" style={styles.picture} />
          )}
        </View>
      ) : (
        <View style={styles.emptyTop} />
      )}
      <View onLayout={onLayout}>
        <Text
          id={id}
          allowFontScaling={false}
          style={[look.title, styles.centred, sizeOf(title, TextStyles.body.fontSize)]}
        >
          {title}
        </Text>
        {secondaryTitle ? (
          <Text
            allowFontScaling={false}
            testID="secondaryTitle"
            style={[look.secondaryTitle, styles.centred, sizeOf(secondaryTitle, TextStyles.h5.fontSize)]}
          >
            {secondaryTitle}
          </Text>
        ) : null}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: scale(152),
    // The height is only a minimum, so that long titles fit.
    minHeight: scale(152),
    borderWidth: 1,
    borderRadius: 4,
    paddingTop: scale(32),
    paddingBottom: 8,
    paddingHorizontal: scale(16),
  },
  top: { height: scale(40), marginBottom: 8, alignItems: 'center', justifyContent: 'center' },
  emptyTop: { height: scale(30) },
  picture: { width: '100%', height: '100%' },
  centred: { textAlign: 'center' },
});
