/*
 * Renders a link that opens a web address through `openWebsite` when pressed, in the same theme as
 * the package's modal pages.
 */
import { StyleSheet } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text } from '@/design-system';
import { openWebsite } from '../../open-website';
import { theme } from './benefits-base-modal';

interface FindOutMoreProps {
  label: string;
  /** The title of the web view. */
  title: string;
  url: string;
  /**
   * Pass one where a page has several links, or they share the default id.
   */
  testID?: string;
}

export const FindOutMore = ({ label, title, url, testID = 'zgpLinkOut' }: FindOutMoreProps) => (
  <Text.Hyperlink
    {...testPropsWithTestIdByOS(testID)}
    theme={theme}
    style={styles.link}
    onPress={() => openWebsite(url, { title })}
  >
    {label}
  </Text.Hyperlink>
);

const styles = StyleSheet.create({ link: { marginTop: 24 } });
