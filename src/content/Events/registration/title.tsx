import { StyleSheet, View } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';

interface TitleProps {
  theme?: Theme;
  title: string;
  venueName?: string | null;
  venueDesc?: string | null;
}

/** The event's title and venue. */
export const Title = ({ theme, title, venueName, venueDesc }: TitleProps) => (
  <View style={styles.title}>
    <Text.H3 theme={theme} accessibilityRole="header">
      {title}
    </Text.H3>
    {!!venueName && (
      <Text.Body theme={theme} weight="semi-bold" style={styles.venue}>
        {venueName}
      </Text.Body>
    )}
    {!!venueDesc && (
      <Text.H4 theme={theme} style={{ color: ThemeSelector.getThemeStyle(theme).TextColors.Secondary }}>
        {venueDesc}
      </Text.H4>
    )}
  </View>
);

const styles = StyleSheet.create({
  title: { marginBottom: 24 },
  venue: { marginTop: 8 },
});
