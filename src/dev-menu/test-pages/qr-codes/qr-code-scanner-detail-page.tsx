/*
 * Lets a tester choose the detector and the aspect ratio for the scanner page, and lists the
 * ratios of the camera. On mounting, the page asks for the camera permission. Once that is
 * granted, a hidden camera is rendered; when it is ready, its ratios are read and stored, which
 * removes it again. Without the permission, a dialog offers to go back or to open the settings.
 * The choices themselves live in the state until `proceedToCamera` passes them on.
 */
import { StyleSheet, View } from 'react-native';
import { attempt } from '@/base/attempt';
import { navigateToRoute } from '@/base/root-routes';
import { BlockButton, BlockSelector, Scrollview, Text, TextField } from '@/design-system';
import { AlertEvent, alertAsync } from '@/platform/alerts';
import { CameraView, supportedRatios } from '@/platform/camera-view';
import { obtainPermissions, PermissionType } from '@/platform/permissions';
import { OpenAppSetting } from '@/shared/device/settings';
import { ScreenComponent, type ScreenProps } from '@/shared/widgets/screen-component';

interface State {
  permissionsGranted: boolean;
  /** Empty until the camera has reported them. */
  supportedRatios: string;
  useGoogleVision: boolean;
  /**
   * Passed on as typed. If it is empty, the scanner page uses the camera's default.
   */
  ratio: string;
}

/** Configures the QR code scanner, and shows which aspect ratios the camera supports. */
export class QrCodeScannerDetailPage extends ScreenComponent<ScreenProps, State> {
  override state: State = { permissionsGranted: false, supportedRatios: '', useGoogleVision: false, ratio: '1:1' };

  /**
   * A plain field, because it must be readable after unmounting and its change needs no rendering.
   */
  private isClosed = false;

  override componentDidMount(): void {
    super.componentDidMount();
    void this.getCameraPermission();
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.isClosed = true;
  }

  /**
   * A missing answer is treated like a refusal: both lead to the dialog.
   */
  private async getCameraPermission(): Promise<void> {
    const answer = await attempt('Asking for the camera', () => obtainPermissions([PermissionType.CAMERA]));
    // If the tester has left the page meanwhile, going back would close another page.
    if (this.isClosed) return;
    if (answer?.permissionGranted) this.setState({ permissionsGranted: true });
    else await this.goToSettingForPermission();
  }

  /**
   * Cancelling leaves the page, while the other button opens the settings and doesn't navigate
   * back.
   */
  private async goToSettingForPermission(): Promise<void> {
    await alertAsync(
      {
        title: 'Unable to access camera',
        message: 'To access your camera, we need your permission. You can allow this in Settings',
      },
      [
        { type: AlertEvent.NEGATIVE, text: 'Cancel' },
        { type: AlertEvent.POSITIVE, text: 'Go to Settings' },
      ],
      { onNegative: () => this.props.navigation.goBack(), onPositive: OpenAppSetting },
    );
  }

  /**
   * Joins the ratios into one text, for example "4:3, 16:9". A text that isn't empty also ends the
   * hidden camera, since `render` includes it only while there is none. If reading gives no
   * result, the state stays as it is.
   */
  private readonly onCameraReady = async (): Promise<void> => {
    const ratios = await attempt('Reading the aspect ratios of the camera', supportedRatios);
    if (ratios) this.setState({ supportedRatios: ratios.join(', ') });
  };

  private readonly proceedToCamera = (): void => {
    const { ratio, useGoogleVision } = this.state;
    navigateToRoute('qrCodeScannerPage', { ratio, isGoogleVision: useGoogleVision });
  };

  override render() {
    // Renamed to `ratios` because `supportedRatios` is also the imported function.
    const { permissionsGranted, supportedRatios: ratios, useGoogleVision, ratio } = this.state;
    return (
      <Scrollview>
        <BlockSelector
          title="Use GoogleVision"
          selected={useGoogleVision}
          onPress={(isChosen) => this.setState({ useGoogleVision: isChosen })}
          style={styles.selector}
        />
        <TextField label="Ratio" defaultValue={ratio} updateValue={(text) => this.setState({ ratio: text })} />
        <BlockButton title="Apply Ratio" onPress={this.proceedToCamera} />
        <Text.H4 accessibilityRole="header" style={styles.heading}>
          Supported Ratios:
        </Text.H4>
        <Text.Body>{ratios}</Text.Body>
        {permissionsGranted && !ratios && (
          <View aria-hidden style={styles.probe}>
            <CameraView onReady={this.onCameraReady} />
          </View>
        )}
      </Scrollview>
    );
  }
}

const styles = StyleSheet.create({
  selector: { flexGrow: 0, marginBottom: 32 },
  heading: { marginTop: 24 },
  // Only an open camera reports its ratios. So it is open here, but invisible.
  probe: { height: 1, opacity: 0 },
});
