import { StyleSheet } from 'react-native';
import { Text, type Theme } from '@/design-system';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';

interface MoreLinkProps {
  text: string;
  /** The title of the web page. */
  title: string;
  url: string;
  theme: Theme;
}

/** Opens a web page about a scheme. */
export const MoreLink = ({ text, title, url, theme }: MoreLinkProps) => (
  <Text.Hyperlink
    theme={theme}
    accessibilityRole="link"
    onPress={() => void navigateToWebView(title, url, { displaySubtitle: true })}
    style={styles.link}
  >
    {text}
  </Text.Hyperlink>
);

const styles = StyleSheet.create({ link: { alignSelf: 'flex-start', marginTop: 12 } });
