import {
  type BarcodeScanningResult,
  type CameraRatio,
  CameraView as ExpoCameraView,
  useCameraPermissions,
} from 'expo-camera';
import { useEffect, useRef } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import type { CameraViewProps, DetectedCode } from './camera-view-types';

export type * from './camera-view-types';

/**
 * iPhones report the codes in a picture one by one. Codes within this time, in milliseconds, count as one picture's.
 * Android only reports the first code of each picture.
 */
const SAME_PICTURE = 50;

const RATIOS: CameraRatio[] = ['4:3', '16:9', '1:1'];

export const supportedRatios = async (): Promise<string[]> => RATIOS;

/** Shows the camera's picture and reports the QR codes in it. `detector` makes no difference. */
export function CameraView({
  onCodes,
  onLayout,
  onReady,
  ratio,
  notAuthorizedView,
  style,
  testID,
  children,
}: CameraViewProps) {
  const [permission, , readPermission] = useCameraPermissions();
  const codes = useRef<DetectedCode[]>([]);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const report = useRef(onCodes);
  report.current = onCodes;

  useEffect(() => () => clearTimeout(timer.current), []);

  // The user may grant access in the system's prompt or settings, so check it when the app is active again.
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void readPermission();
    });
    return () => subscription.remove();
  }, [readPermission]);

  const onCode = ({ data, bounds }: BarcodeScanningResult) => {
    codes.current.push({ data, bounds });
    timer.current ??= setTimeout(() => {
      const found = codes.current;
      codes.current = [];
      timer.current = undefined;
      report.current?.(found);
    }, SAME_PICTURE);
  };

  return (
    <View style={[styles.fill, style]} onLayout={onLayout} testID={testID}>
      {permission?.granted ? (
        <ExpoCameraView
          style={StyleSheet.absoluteFill}
          barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
          onBarcodeScanned={onCodes && onCode}
          onCameraReady={onReady}
          ratio={RATIOS.find((known) => known === ratio)}
          mute
        />
      ) : (
        notAuthorizedView
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });
