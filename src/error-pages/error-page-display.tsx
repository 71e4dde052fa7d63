import type { ReactElement, ReactNode } from 'react';
import {
  Image,
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { Button, type ButtonProps, Scrollview, scale, Text, type Theme, ThemeSelector } from '@/design-system';
import { browserStyle } from '@/platform/ui/browser-extras';

interface ErrorPageDisplayProps {
  title?: string;
  description?: string | ReactElement;
  imageSource?: ImageSourcePropType;
  imageResizeMode?: ImageResizeMode;
  imageStyle?: StyleProp<ImageStyle>;
  actionButton?: ButtonProps;
  secondaryActionButton?: ButtonProps;
  theme?: Theme;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  /** Shown below the centred column. */
  children?: ReactNode;
}

/** The window width for which the pictures are designed. */
const PICTURE_WINDOW_WIDTH = 375;

/** An imported picture is a number on phones, and an object in browsers. */
function sizeOf(picture: ImageSourcePropType): { width?: number; height?: number } {
  if (typeof picture === 'number') return Image.resolveAssetSource(picture);
  return Array.isArray(picture) ? (picture[0] ?? {}) : picture;
}

function Picture({ source, resizeMode, style }: PictureProps) {
  const factor = useWindowDimensions().width / PICTURE_WINDOW_WIDTH;
  const { width = 0, height = 0 } = sizeOf(source);
  return (
    <Image
      source={source}
      // Browsers would draw "center" at the file's size in pixels. The box already has the picture's aspect ratio.
      resizeMode={resizeMode === 'center' ? 'contain' : resizeMode}
      style={[styles.picture, { width: scale(factor * width), height: scale(factor * height) }, style]}
    />
  );
}

interface PictureProps {
  source: ImageSourcePropType;
  resizeMode?: ImageResizeMode;
  style?: StyleProp<ImageStyle>;
}

/** A picture, a title, a description and up to two buttons, for error pages, empty lists and failed screens. */
export function ErrorPageDisplay({
  title,
  description,
  imageSource,
  imageResizeMode = 'contain',
  imageStyle,
  actionButton,
  secondaryActionButton,
  theme,
  testID,
  style,
  contentContainerStyle,
  descriptionStyle,
  children,
}: ErrorPageDisplayProps) {
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const buttons = [actionButton, secondaryActionButton].filter((button) => button !== undefined);
  return (
    <View testID={testID} style={[styles.page, { backgroundColor: Background }, style]}>
      <Scrollview theme={theme} contentContainerStyle={[styles.content, contentContainerStyle]}>
        <View style={styles.column}>
          {imageSource !== undefined && (
            <Picture source={imageSource} resizeMode={imageResizeMode} style={imageStyle} />
          )}
          <Text.H4 theme={theme} testID={testID && `${testID}-title`} accessibilityRole="header" style={styles.title}>
            {title}
          </Text.H4>
          {typeof description === 'string' ? (
            <Text.Body
              theme={theme}
              testID={testID && `${testID}-description`}
              style={[styles.description, descriptionStyle]}
            >
              {description}
            </Text.Body>
          ) : (
            description
          )}
          <View style={styles.buttons}>
            {buttons.map((button, index) => (
              <Button key={index} theme={theme} {...button} style={[styles.button, button.style]} />
            ))}
          </View>
        </View>
        {children}
      </Scrollview>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { alignItems: 'center', paddingHorizontal: 0, backgroundColor: 'transparent' },
  column: { width: '70%', alignItems: 'center' },
  picture: { marginVertical: 24 },
  title: { textAlign: 'center', marginBottom: 8, ...browserStyle({ textWrap: 'balance' }) },
  description: { textAlign: 'center', ...browserStyle({ textWrap: 'balance' }) },
  buttons: { width: '100%', marginVertical: 32 },
  button: { marginVertical: 8 },
});
