import { StyleSheet, View } from 'react-native';
import { dismissGlobalModal } from '@/base/common-slice';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Button, Text } from '@/design-system';
import { type PickedImageRecord, pickFromCamera, pickFromGallery } from './pick-images';

interface Props {
  showPhotoBtn: boolean;
  onComplete(image: PickedImageRecord | null): void;
}

/** Contents for `showGlobalModal`. The modal stays open until the user has picked an image or cancels. */
export function ImagePickerModal({ showPhotoBtn, onComplete }: Props) {
  const theme = useAppSelector(getTheme);
  const dispatch = useAppDispatch();
  const complete = (image: PickedImageRecord | null) => {
    dispatch(dismissGlobalModal());
    onComplete(image);
  };
  const pickWith = (pick: () => Promise<PickedImageRecord[] | null>) => async () => {
    const [image] = (await pick()) ?? [];
    if (image) complete(image);
  };
  return (
    <View>
      <Text.H4 theme={theme} style={styles.title} accessibilityRole="header">
        Select Photo
      </Text.H4>
      {showPhotoBtn && (
        <Button theme={theme} title="Take photo..." onPress={pickWith(pickFromCamera)} style={styles.button} />
      )}
      <Button
        theme={theme}
        title="Choose from library..."
        onPress={pickWith(() => pickFromGallery())}
        style={styles.button}
      />
      <Button theme={theme} design="light" title="Cancel" onPress={() => complete(null)} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  button: { marginTop: 16 },
});
