import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CameraViewProps, DetectedCode } from './camera-view-types';
import { findQrCodes, type QrCode } from './qr-codes';

export type * from './camera-view-types';

const LOOK_EVERY = 250;
/** Pictures are scaled down to this longest side before the search: enough to read a code, and fast. */
const SEARCHED_SIDE = 640;

export const supportedRatios = async (): Promise<string[]> => ['4:3', '16:9', '1:1'];

/** Converts a code's position from the searched picture to the view, which crops two sides of the picture. */
function toView({ data, bounds }: QrCode, picture: HTMLCanvasElement, view: HTMLVideoElement): DetectedCode {
  const factor = Math.max(view.clientWidth / picture.width, view.clientHeight / picture.height);
  const left = (view.clientWidth - picture.width * factor) / 2;
  const top = (view.clientHeight - picture.height * factor) / 2;
  return {
    data,
    bounds: {
      origin: { x: left + bounds.origin.x * factor, y: top + bounds.origin.y * factor },
      size: { width: bounds.size.width * factor, height: bounds.size.height * factor },
    },
  };
}

async function look(video: HTMLVideoElement, canvas: HTMLCanvasElement): Promise<DetectedCode[]> {
  const factor = Math.min(1, SEARCHED_SIDE / Math.max(video.videoWidth, video.videoHeight));
  canvas.width = Math.round(video.videoWidth * factor);
  canvas.height = Math.round(video.videoHeight * factor);
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context || canvas.width === 0 || canvas.height === 0) return [];
  context.drawImage(video, 0, 0, canvas.width, canvas.height);
  const codes = await findQrCodes(context.getImageData(0, 0, canvas.width, canvas.height));
  return codes.map((code) => toView(code, canvas, video));
}

const aspectOf = (ratio: string | undefined): MediaTrackConstraints => {
  const [long, short] = (ratio ?? '').split(':').map(Number);
  return long && short ? { aspectRatio: long / short } : {};
};

/** Shows the camera's picture and reports the QR codes in it. */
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
  const video = useRef<HTMLVideoElement>(null);
  const [stream, setStream] = useState<MediaStream>();
  const handlers = useRef({ onCodes, onReady });
  handlers.current = { onCodes, onReady };

  useEffect(() => {
    let isGone = false;
    let opened: MediaStream | undefined;
    const stop = () => {
      for (const track of opened?.getTracks() ?? []) track.stop();
    };
    navigator.mediaDevices
      ?.getUserMedia({ audio: false, video: { facingMode: 'environment', ...aspectOf(ratio) } })
      .then((received) => {
        opened = received;
        if (isGone) stop();
        else setStream(received);
      })
      // The user has refused, or there is no camera: the view stays empty, as on a phone.
      .catch(() => {});
    return () => {
      isGone = true;
      stop();
      setStream(undefined);
    };
  }, [ratio]);

  useEffect(() => {
    const view = video.current;
    if (!stream || !view) return;
    view.srcObject = stream;
    const canvas = document.createElement('canvas');
    let timer: ReturnType<typeof setTimeout>;
    let isGone = false;
    const lookAgain = async () => {
      // The first look loads the QR reader. If that fails without a network, the next look tries again.
      const codes = view.videoWidth > 0 && handlers.current.onCodes ? await look(view, canvas).catch(() => []) : [];
      if (isGone) return;
      timer = setTimeout(lookAgain, LOOK_EVERY);
      if (codes.length > 0) handlers.current.onCodes?.(codes);
    };
    timer = setTimeout(lookAgain, LOOK_EVERY);
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [stream]);

  return (
    <View style={[styles.fill, style]} onLayout={onLayout} testID={testID}>
      {stream ? (
        <video
          ref={video}
          autoPlay
          muted
          playsInline
          onLoadedMetadata={() => handlers.current.onReady?.()}
          style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
        />
      ) : (
        notAuthorizedView
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });
