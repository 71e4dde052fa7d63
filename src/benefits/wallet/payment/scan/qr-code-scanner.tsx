import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import gallery from '@/assets/benefits/gallery.png';
import type { ScreenNavigation } from '@/base/route-params';
import { Theme } from '@/design-system';
import { CameraView } from '@/platform/camera-view';
import { LoadingIndicator } from '@/shared/widgets/loading-indicator';
import { useBackKey } from '../back-control';
import { CameraAccessModal } from './camera-access-modal';
import { TargetBox } from './target-box';
import { type HandleQrcode, useQrReader } from './use-qr-reader';

interface QrCodeScannerProps {
  theme?: Theme;
  handleQrcode: HandleQrcode;
  isTargetBoxEnabled?: boolean;
  targetBoxTitle?: string;
  /** Also allows photos of QR codes. */
  showGallery?: boolean;
}

const stay = () => {};

/** Scans QR codes with the camera or from a photo. `handleQrcode` interprets their texts. */
export function QrCodeScanner(props: QrCodeScannerProps) {
  const { theme = Theme.THEME_1, handleQrcode, isTargetBoxEnabled = true, targetBoxTitle, showGallery = true } = props;
  const navigation = useNavigation<ScreenNavigation>();
  const reader = useQrReader(handleQrcode);
  useBackKey(navigation, stay);
  return (
    <View style={styles.fill}>
      {reader.isCameraShown && (
        <CameraView
          onCodes={reader.onCodes}
          onLayout={({ nativeEvent }) => reader.onCameraLayout(nativeEvent.layout)}
          style={styles.fill}
        >
          {isTargetBoxEnabled && <TargetBox theme={theme} title={targetBoxTitle} />}
          {showGallery && (
            <TouchableOpacity
              testID="gallery-touchable"
              accessibilityRole="button"
              accessibilityLabel="Select from photo gallery"
              disabled={reader.isGalleryDisabled}
              onPress={reader.importPhoto}
              style={styles.gallery}
            >
              <Image testID="galleryIcon" source={gallery} accessible={false} style={styles.galleryIcon} />
            </TouchableOpacity>
          )}
        </CameraView>
      )}
      {reader.isImportingFromGallery && <LoadingIndicator />}
      <CameraAccessModal
        theme={theme}
        isVisible={reader.isAccessMissing}
        onChoosePhoto={showGallery ? reader.importPhoto : undefined}
        onAllow={reader.allowCamera}
        onCancel={() => navigation.goBack()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  gallery: { position: 'absolute', bottom: 40, right: 20 },
  galleryIcon: { width: 48, height: 48 },
});
