import { StyleSheet, View } from 'react-native';
import placeholder from '@/assets/explore/placeholder.png';
import { RemoteImage } from '@/platform/ui/remote-image';
import { getCachedImageUri } from './cached-image-uri';

export const CardPicture = ({ id }: { id: string }) => (
  <View style={styles.box}>
    <RemoteImage source={{ uri: getCachedImageUri(id) }} placeholder={placeholder} style={styles.picture} />
  </View>
);

const styles = StyleSheet.create({
  // As wide as the card. On phones, a bottom margin of the picture itself would make the picture smaller.
  box: { marginHorizontal: -20, marginBottom: 16 },
  picture: { aspectRatio: 2 },
});
