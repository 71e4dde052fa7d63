import { StyleSheet, View } from 'react-native';
import placeholder from '@/assets/explore/placeholder.png';
import { RemoteImage } from '@/platform/ui/remote-image';
import { getCachedImageUri } from './cached-image-uri';

/** Of a content in its listing. */
export const CardPicture = ({ id }: { id: string }) => (
  <View style={styles.box}>
    <RemoteImage source={{ uri: getCachedImageUri(id) }} placeholder={placeholder} style={styles.picture} />
  </View>
);

const styles = StyleSheet.create({
  // From edge to edge of the card. On phones a margin below would make the picture itself smaller.
  box: { marginHorizontal: -20, marginBottom: 16 },
  picture: { aspectRatio: 2 },
});
