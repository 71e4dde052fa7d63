import { StyleSheet } from 'react-native';
import empty from '@/assets/shared/artwork-empty.png';
import { Text, type Theme } from '@/design-system';
import { ErrorPageDisplay } from '@/error-pages/error-page-display';
import { MAX_BOOKMARKED_CENTRES } from '../bookmark-slice';

export const NoCentresBookmarked = ({ theme }: { theme: Theme }) => (
  <ErrorPageDisplay
    theme={theme}
    imageSource={empty}
    imageResizeMode="center"
    title="No centres bookmarked"
    description={
      <Text.Body theme={theme} style={styles.description}>
        {'Use the preschool search to find and\nbookmark suitable centres.\n\nYou may only bookmark '}
        <Text.Body theme={theme} weight="bold">
          up to {MAX_BOOKMARKED_CENTRES}
        </Text.Body>
        {'\n preschool centres for your child.'}
      </Text.Body>
    }
  />
);

const styles = StyleSheet.create({ description: { textAlign: 'center' } });
