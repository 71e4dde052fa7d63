import { StyleSheet, View } from 'react-native';
import type { RouteScreenProps } from '@/base/route-params';
import { CameraView, type DetectedCode } from '@/platform/camera-view';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import { ScreenComponent } from '@/shared/widgets/screen-component';
import { TargetBox } from './target-box';

declare module '@/base/route-params' {
  interface RouteParams {
    qrCodeScannerPage: {
      /** For example "4:3". Undefined: the camera's default. */
      ratio?: string;
      /** Uses the vision-based detector instead of the standard one. */
      isGoogleVision?: boolean;
    };
  }
}

interface State {
  /** The text of the last code. While it is shown, other codes are ignored. */
  qrCodeDetails: string | null;
}

/** Scans QR codes, and shows their text as it is. */
export class QrCodeScannerPage extends ScreenComponent<RouteScreenProps<'qrCodeScannerPage'>, State> {
  override state: State = { qrCodeDetails: null };

  private readonly handleQrCode = ([first]: readonly DetectedCode[]): void => {
    // The camera may report another code before the page is rendered again. The first one counts.
    if (first) this.setState(({ qrCodeDetails }) => ({ qrCodeDetails: qrCodeDetails ?? first.data }));
  };

  private readonly scanAgain = (): void => this.setState({ qrCodeDetails: null });

  override render() {
    const { ratio, isGoogleVision } = this.props.route.params ?? {};
    const { qrCodeDetails } = this.state;
    return (
      <>
        <CameraView
          onCodes={this.handleQrCode}
          detector={isGoogleVision === true ? 'vision' : 'standard'}
          // A deep link can open this page with any parameters.
          ratio={typeof ratio === 'string' && ratio ? ratio : undefined}
          notAuthorizedView={<View style={styles.black} />}
        >
          <TargetBox />
        </CameraView>
        <LoadingAwareCustomAlertModal
          isVisible={qrCodeDetails !== null}
          title="QR Code Detail:"
          description={qrCodeDetails ?? ''}
          primaryButton={{ title: 'OK', onPress: this.scanAgain }}
          closeOptions={{ allowBackgroundClose: true, handleClose: this.scanAgain }}
          backHandler={this.scanAgain}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({ black: { flex: 1, backgroundColor: 'black' } });
