import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { getDisableAccessibilityProps } from '../accessibility';
import { Text } from '../text';
import type { Theme } from '../theme';

type CardTextProps = {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
  /** Truncates the text after this many lines. A shorter text takes up the same height. */
  numberOfLines?: number;
  theme?: Theme;
};

const kinds = {
  title: { Kind: Text.H2, margin: { marginBottom: 8 } },
  titleSmall: { Kind: Text.H4, margin: undefined },
  description: { Kind: Text.Body, margin: { marginBottom: 16 } },
};

const NO_BREAK_SPACE = '\u00a0';

function CardText({ type, children, numberOfLines = 0, style, theme }: CardTextProps & { type: keyof typeof kinds }) {
  const { Kind, margin } = kinds[type];
  if (!(numberOfLines > 0)) {
    return (
      <Kind theme={theme} style={[margin, style]}>
        {children}
      </Kind>
    );
  }
  // Invisible empty lines reserve the height, so that the contents of neighbouring cards stay aligned.
  return (
    <View>
      <Kind {...getDisableAccessibilityProps()} theme={theme} style={[margin, style]}>
        {Array(numberOfLines).fill(NO_BREAK_SPACE).join('\n')}
      </Kind>
      <Kind theme={theme} numberOfLines={numberOfLines} style={[margin, style, styles.over]}>
        {children}
      </Kind>
    </View>
  );
}

export const CardTitle = (props: CardTextProps) => <CardText {...props} type="title" />;
export const CardSmallTitle = (props: CardTextProps) => <CardText {...props} type="titleSmall" />;
export const CardDescription = (props: CardTextProps) => <CardText {...props} type="description" />;

const styles = StyleSheet.create({
  over: { position: 'absolute', top: 0, left: 0, right: 0 },
});
