import type { ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Card, type Theme, ThemeSelector } from '@/design-system';

interface HomeSimpleCardProps {
  banner: ImageSourcePropType;
  title: string;
  description?: string;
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
  const textStyle = !clickable && { color: ThemeSelector.getThemeStyle(theme).ComponentColors.Button.Disabled.Text };
  const cardId = `${testID} themeCard`;
  return (
    <Card.Base theme={theme} clickable={clickable} onPress={onPress} testID={cardId} style={style}>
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
  );
}

const styles = StyleSheet.create({ faded: { opacity: 0.5 } });
