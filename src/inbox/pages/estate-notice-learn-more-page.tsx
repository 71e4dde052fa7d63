/*
 * Shows one tall remote picture in a scroll view, on a fixed white page that ignores the theme.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { QELS3DomainUrl } from '@/base/environment';
import { RemoteImage } from '@/platform/ui/remote-image';

const picture = { uri: `${QELS3DomainUrl}/estate-notice/minor-works.png` };

/** A long picture that explains what neighbours may do without a permit. */
export const EstateNoticeLearnMorePage = () => (
  <ScrollView style={styles.page}>
    <RemoteImage
      source={picture}
      resizeMode="contain"
      accessibilityLabel="Minor works and renovation periods"
      style={styles.picture}
    />
  </ScrollView>
);

/**
 * The height follows from the width and `aspectRatio` (width divided by height): on a page 400
 * wide, the picture is 320 by about 675.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFFFFF' },
  picture: { width: '80%', aspectRatio: 0.47411733474913725, alignSelf: 'center', marginTop: 15, marginBottom: 40 },
});
