/*
 * Draws one themed card: a picture, a title, an optional description and, below them, either a
 * button or the caller's children. A card that isn't clickable gets the text colour of a disabled
 * button and a picture at half opacity. The card and its button receive the same `onPress`.
 */
import type { ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Card, type Theme, ThemeSelector } from '@/design-system';

interface HomeSimpleCardProps {
  banner: ImageSourcePropType;
  title: string;
  description?: string;
  /**
   * Also the accessibility label of the button. Has no effect when `children` are given.
   */
  buttonText?: string;
  /** A card that doesn't open anything is greyed out. */
  clickable: boolean;
  onPress?: () => void;
  testID: string;
  theme: Theme;
  style?: StyleProp<ViewStyle>;
  /** Replaces the button. */
  children?: ReactNode;
}

export function HomeSimpleCard(props: HomeSimpleCardProps) {
  const { banner, title, description, buttonText, clickable, onPress, testID, theme, style, children } = props;
  // For a clickable card this is `false`, which adds nothing as a style.
  const textStyle = !clickable && { color: ThemeSelector.getThemeStyle(theme).ComponentColors.Button.Disabled.Text };
  // The testID `schemes` gives `schemes themeCard` here and `schemesButton` below, so a search for
  // /Button$/ finds buttons and no cards.
  const cardId = `${testID} themeCard`;
  return (
    // A margin on the card itself would separate the card from its shadows.
    <View style={style}>
      <Card.Base theme={theme} clickable={clickable} onPress={onPress} testID={cardId}>
        <Card.Image source={banner} overrideImageStyle={!clickable && styles.faded} />
        <Card.Title theme={theme} style={textStyle}>
          {title}
        </Card.Title>
        {description && (
          <Card.Description theme={theme} style={textStyle}>
            {description}
          </Card.Description>
        )}
        {children ?? (
          <Card.Button
            theme={theme}
            title={buttonText}
            accessibilityLabel={buttonText}
            onPress={onPress}
            testID={`${testID}Button`}
          />
        )}
      </Card.Base>
    </View>
  );
}

const styles = StyleSheet.create({ faded: { opacity: 0.5 } });
