import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutRectangle } from 'react-native';
import { followAppState, onAppForeground } from '@/base/app-listeners';
import { attempt } from '@/base/attempt';
import { pause } from '@/base/timing';
import type { DetectedCode } from '@/platform/camera-view';
import { afterInteractions } from '@/platform/host';
import { obtainCurrentPermission, obtainPermission, PermissionType } from '@/platform/permissions';
import { QrScannerModule } from '@/platform/qr-reader';
import { imageCompressor } from '@/shared/device/image-compressor';
import { imagePicker } from '@/shared/device/image-picker';
import { OpenAppSetting } from '@/shared/device/settings';
import { sortQrcodes } from './sort-qrcodes';

export const QrCodeSource = { CAMERA: 'CAMERA', PHOTO: 'PHOTO' } as const;
export type QrCodeSource = (typeof QrCodeSource)[keyof typeof QrCodeSource];

/**
 * Receives the texts of all codes in one picture, the likeliest first. Resolves to false if it has ignored them, so
 * that the scan goes on.
 */
export type HandleQrcode = (texts: readonly string[], source: QrCodeSource) => Promise<unknown>;

/** Gives the camera view time to disappear before the system's gallery opens. */
const PAUSE_BEFORE_GALLERY_MS = 500;
const [SHORTEST_SIDE, LONGEST_SIDE] = [800, 1920];

/** The camera permission. Requested when the page opens, and checked again whenever the page regains the focus. */
function useCameraAccess(isFocused: boolean, onGranted: () => void) {
  const [isCameraAllowed, setCameraAllowed] = useState(false);
  const [isPermissionModalVisible, setPermissionModalVisible] = useState(false);
  const progress = useRef<'waiting' | 'asking' | 'asked'>('waiting');

  const take = (isGranted: boolean) => {
    // The system's permission dialog is open. Only its answer counts, not a check in the meantime.
    if (progress.current === 'asking') return;
    if (isGranted) {
      setCameraAllowed(true);
      onGranted();
    }
    setPermissionModalVisible(!isGranted);
  };
  const check = async () => {
    const result = await attempt('Looking up the camera', () => obtainCurrentPermission(PermissionType.CAMERA));
    const isGranted = result?.permissionGranted ?? false;
    take(isGranted);
    return isGranted;
  };
  const ask = useEffectEvent(async () => {
    progress.current = 'asking';
    const result = await attempt('Asking for the camera', () => obtainPermission(PermissionType.CAMERA));
    progress.current = 'asked';
    take(result?.permissionGranted ?? false);
  });
  const checkAgain = useEffectEvent(() => {
    if (progress.current === 'asked') void check();
  });

  useEffect(() => afterInteractions(() => void ask()), []);
  useEffect(() => {
    if (isFocused) checkAgain();
  }, [isFocused]);
  return { isCameraAllowed, isPermissionModalVisible, check, hideQuestion: () => setPermissionModalVisible(false) };
}

/** Returns the texts of the QR codes in a photo, or none if the photo can't be read. */
async function readPhoto(photo: { uri: string; width: number; height: number }): Promise<string[]> {
  const texts = await attempt('Reading a photo', async () =>
    QrScannerModule.scanImage(await imageCompressor.scaleImage(photo, SHORTEST_SIDE, LONGEST_SIDE)),
  );
  return texts ?? [];
}

/** Reads QR codes from the camera or a photo, and passes them on one batch at a time. */
export function useQrReader(handleQrcode: HandleQrcode) {
  const isFocused = useIsFocused();
  const focus = useRef(isFocused);
  focus.current = isFocused;
  const cameraLayout = useRef<LayoutRectangle>(undefined);
  /** False after a batch has been handled, until the page regains the focus. */
  const isScanEnabled = useRef(true);
  const [isImportingFromGallery, setImportingFromGallery] = useState(false);
  const [isGalleryDisabled, setGalleryDisabled] = useState(false);
  const isBusy = useRef(false);

  const camera = useCameraAccess(isFocused, () => {
    isScanEnabled.current = true;
  });

  const checkInForeground = useEffectEvent(() => {
    if (focus.current && !isImportingFromGallery) void camera.check();
  });
  useEffect(() => followAppState(onAppForeground(() => checkInForeground())), []);

  async function onCodes(barcodes: readonly DetectedCode[]) {
    if (isBusy.current || !isScanEnabled.current || barcodes.length === 0) return;
    // The camera keeps reporting codes while this batch is handled.
    isBusy.current = true;
    isScanEnabled.current = false;
    setGalleryDisabled(true);
    const texts = sortQrcodes(barcodes, cameraLayout.current).map(({ data }) => data);
    const isHandled = (await handleQrcode(texts, QrCodeSource.CAMERA)) !== false;
    if (!isHandled) isScanEnabled.current = true;
    isBusy.current = false;
    setGalleryDisabled(false);
  }

  async function allowCamera() {
    // In a browser, the user can allow the camera outside the page, which isn't notified. So check again first.
    if (!(await camera.check())) await OpenAppSetting();
  }

  async function importPhoto() {
    if (isBusy.current) return;
    isBusy.current = true;
    setImportingFromGallery(true);
    camera.hideQuestion();
    await pause(PAUSE_BEFORE_GALLERY_MS);
    // The user may have left the page meanwhile. The gallery must not open over another one.
    const photos = focus.current ? await attempt('Picking a photo', () => imagePicker.pickFromGallery()) : null;
    const [photo] = photos ?? [];
    const isHandled = photo && (await handleQrcode(await readPhoto(photo), QrCodeSource.PHOTO)) !== false;
    isBusy.current = false;
    setImportingFromGallery(false);
    if (!isHandled) await camera.check();
  }

  return {
    isCameraShown: camera.isCameraAllowed && isFocused && !isImportingFromGallery,
    isAccessMissing: camera.isPermissionModalVisible && isFocused && !isImportingFromGallery,
    allowCamera,
    isGalleryDisabled,
    isImportingFromGallery,
    onCodes,
    importPhoto,
    onCameraLayout: (layout: LayoutRectangle) => {
      cameraLayout.current = layout;
    },
  };
}
