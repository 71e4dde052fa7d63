import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ReactElement } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Icons, Text, type Theme, ThemeSelector } from '@/design-system';

interface ExpectedDeliveryCardProps {
  theme?: Theme;
  /** The formatted date. Empty if there is none. */
  expectedDateString?: string;
  title?: string;
  subtitle?: string;
  titleComponent?: ReactElement;
  subtitleComponent?: ReactElement;
  /** Replaces title and subtitle. */
  textSectionComponent?: ReactElement;
  imageSectionComponent?: ReactElement;
  imageSource?: ImageSourcePropType;
  hideTitle?: boolean;
  hideSubtitle?: boolean;
  hideCaret?: boolean;
  /** Without this callback, the card can't be pressed. */
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  sectionStyle?: StyleProp<ViewStyle>;
  textSectionStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  arrowContainerStyle?: StyleProp<ViewStyle>;
  arrowIconStyle?: StyleProp<TextStyle>;
}

/** Shows when the user's baby is due, or asks for the date. A press usually opens `ExpectedDeliveryPage`. */
export function ExpectedDeliveryCard(props: ExpectedDeliveryCardProps) {
  const { theme, imageSource = Icons.Families.NewbornIcon, hideCaret, onPress } = props;
  const { ComponentColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  const { Background, Icon } = ComponentColors.Selector.Primary;
  return (
    <TouchableOpacity
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.container, { backgroundColor: Background }, props.containerStyle]}
    >
      <View style={[styles.row, props.contentStyle]}>
        <View style={props.sectionStyle}>
          {props.imageSectionComponent ?? (
            <Image source={imageSource} resizeMode="contain" style={[styles.image, props.imageStyle]} />
          )}
        </View>
        <View style={[styles.texts, props.sectionStyle, props.textSectionStyle]}>
          {props.textSectionComponent ?? <Texts {...props} />}
        </View>
        {!hideCaret && (
          <View style={[styles.caret, props.arrowContainerStyle]}>
            <MaterialIcons
              name="keyboard-arrow-right"
              style={[IconStyles.AppIcons.Base, { color: Icon }, props.arrowIconStyle]}
            />
          </View>
        )}
      </View>
    </TouchableOpacity>
  );
}

function Texts(props: ExpectedDeliveryCardProps) {
  const { theme, expectedDateString, title, titleComponent, titleStyle, hideTitle, hideSubtitle } = props;
  const question = expectedDateString ? 'I’m expecting a baby' : 'Expecting a baby?';
  return (
    <>
      {!hideTitle &&
        (titleComponent ?? (
          <Text.H4 theme={theme} style={titleStyle}>
            {title || question}
          </Text.H4>
        ))}
      {!hideSubtitle && (props.subtitleComponent ?? <Subtitle {...props} />)}
    </>
  );
}

function Subtitle({ theme, expectedDateString, subtitle, subtitleStyle }: ExpectedDeliveryCardProps) {
  if (subtitle || !expectedDateString) {
    return (
      <Text.Body theme={theme} style={subtitleStyle}>
        {subtitle || 'Let us know when your baby is due\nand receive timely information.'}
      </Text.Body>
    );
  }
  return (
    <Text.H4 theme={theme} weight="regular" style={subtitleStyle}>
      {'EDD: '}
      <Text.H4 theme={theme} weight="bold">
        {expectedDateString}
      </Text.H4>
    </Text.H4>
  );
}

const styles = StyleSheet.create({
  container: { paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center' },
  image: { width: 40, height: 46 },
  texts: { flex: 1, marginLeft: 16 },
  caret: { marginLeft: 16 },
});
