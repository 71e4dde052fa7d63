import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, type Theme, ThemeSelector, TimelineItem } from '@/design-system';

interface OutcomeProps {
  theme?: Theme;
  picture: ImageSourcePropType;
  title: string;
  text: string;
  titleSize?: 'H1' | 'H3';
}

/** The result of something that the user has sent, such as a form. */
export function Outcome({ theme, picture, title, text, titleSize = 'H1' }: OutcomeProps) {
  const Title = Text[titleSize];
  return (
    <View style={styles.outcome}>
      <Image source={picture} accessible={false} resizeMode="contain" style={styles.picture} />
      <Title theme={theme} accessibilityRole="header" style={styles.centred}>
        {title}
      </Title>
      <Text.Body theme={theme} style={styles.centred}>
        {text}
      </Text.Body>
    </View>
  );
}

interface WhatsNextProps {
  theme?: Theme;
  title: string;
  steps: readonly { title: string; text: string }[];
  style?: StyleProp<ViewStyle>;
}

/** The steps that follow after an `Outcome`. */
export function WhatsNext({ theme, title, steps, style }: WhatsNextProps) {
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={[styles.next, { backgroundColor: Background, borderColor: Border }, style]}>
      <Text.H3 theme={theme} weight="light" accessibilityRole="header" style={styles.heading}>
        {title}
      </Text.H3>
      {steps.map((step, index) => (
        <TimelineItem key={step.title} theme={theme} isFirst={index === 0} title={step.title}>
          <Text.Body theme={theme}>{step.text}</Text.Body>
        </TimelineItem>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  outcome: { gap: 8, marginBottom: 24 },
  picture: { width: '100%', height: 128 },
  centred: { textAlign: 'center' },
  next: { paddingTop: 24, borderTopWidth: 1 },
  heading: { marginBottom: 24 },
});
