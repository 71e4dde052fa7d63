import { StyleSheet, View } from 'react-native';
import type { RouteScreenProps } from '@/base/route-params';
import { CameraView, type DetectedCode } from '@/platform/camera-view';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import { ScreenComponent } from '@/shared/widgets/screen-component';
import { TargetBox } from './target-box';

declare module '@/base/route-params' {
  interface RouteParams {
    qrCodeScannerPage: {
      /** Such as "4:3"; the camera's own without it. */
      ratio?: string;
      /** Reads with the vision-based detector in place of the standard one. */
      isGoogleVision?: boolean;
    };
  }
}

interface State {
  /** The text of the last code. While it shows, no other is taken. */
  qrCodeDetails: string | null;
}

/** Shows what a QR code says, as it stands there. */
export class QrCodeScannerPage extends ScreenComponent<RouteScreenProps<'qrCodeScannerPage'>, State> {
  override state: State = { qrCodeDetails: null };

  private readonly handleCodes = ([first]: readonly DetectedCode[]): void => {
    // The next picture may arrive before the page is drawn again.
    if (first) this.setState(({ qrCodeDetails }) => ({ qrCodeDetails: qrCodeDetails ?? first.data }));
  };

  private readonly scanAgain = (): void => this.setState({ qrCodeDetails: null });

  override render() {
    const { ratio, isGoogleVision } = this.props.route.params ?? {};
    const { qrCodeDetails } = this.state;
    return (
      <>
        <CameraView
          onCodes={this.handleCodes}
          detector={isGoogleVision === true ? 'vision' : 'standard'}
          // A link may open the page with anything in it.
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
