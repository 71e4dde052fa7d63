import type { ReactElement, ReactNode } from 'react';
import { Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icons } from '../icons';
import { ViewWithShadow } from '../shadows';
import { Theme, ThemeSelector } from '../theme';

type NudgeCardProps = {
  image?: ReactElement;
  children?: ReactNode;
  /** With this callback, the card has a button that dismisses it. */
  onDismiss?: () => void;
  hasShadow?: boolean;
  /** Style of the outermost view, which belongs to the shadow if there is one. */
  style?: StyleProp<ViewStyle>;
  theme?: Theme;
};

/** Draws the user's attention to something, with a picture and a short text. */
export function NudgeCard({ image, children, onDismiss, hasShadow = false, style, theme }: NudgeCardProps) {
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const gap = theme === Theme.THEME_2 ? 24 : 16;
  const card = (
    <View style={[styles.card, { backgroundColor: Background }, !hasShadow && style]}>
      <View style={[styles.content, { paddingTop: gap }]}>
        <View style={styles.image}>{image}</View>
        <View style={[styles.text, { paddingBottom: gap }]}>{children}</View>
      </View>
      {onDismiss && (
        <Pressable role="button" aria-label="Dismiss" onPress={onDismiss} style={styles.dismiss}>
          <Image source={Icons.Button.SecondaryIcon} />
        </Pressable>
      )}
    </View>
  );
  if (!hasShadow) return card;
  return (
    <ViewWithShadow theme={theme} style={style} shadowPositions={{ top: true, bottom: true }}>
      {card}
    </ViewWithShadow>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, flexDirection: 'row' },
  content: { flex: 1, flexDirection: 'row' },
  image: { width: 80, marginRight: 16, overflow: 'hidden' },
  text: { flex: 1 },
  dismiss: { alignSelf: 'flex-start', padding: 2 },
});
