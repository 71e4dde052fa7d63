import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import * as camera from '@/platform/camera-view';
import * as permissions from '@/platform/permissions';
import { QrScannerModule } from '@/platform/qr-reader';
import { imageCompressor } from '@/shared/device/image-compressor';
import { imagePicker } from '@/shared/device/image-picker';
import { currentPage, press, renderScreen, settled } from '@/testing';
import { QrCodeScannerDetailPage } from './qr-code-scanner-detail-page';
import { QrCodeScannerPage } from './qr-code-scanner-page';
import { QrGalleryPage } from './qr-gallery-page';

const screens = {
  qrCodeDetailsPage: { component: QrCodeScannerDetailPage },
  qrCodeScannerPage: { component: QrCodeScannerPage },
  qrGalleryPage: { component: QrGalleryPage },
};

let view: camera.CameraViewProps | undefined;
beforeEach(() => {
  view = undefined;
  vi.spyOn(camera, 'CameraView').mockImplementation((props) => {
    view = props;
    return <>{props.children}</>;
  });
});
const show = (...texts: string[]) =>
  view?.onCodes?.(texts.map((data) => ({ data, bounds: { origin: { x: 0, y: 0 }, size: { width: 9, height: 9 } } })));

it('opens the camera with the chosen settings, and shows one code at a time', async () => {
  vi.spyOn(permissions, 'obtainPermissions').mockResolvedValue({ permissionGranted: true, permissionDetails: {} });
  vi.spyOn(camera, 'supportedRatios').mockResolvedValue(['4:3', '16:9']);
  await renderScreen(screens, 'qrCodeDetailsPage');
  await act(async () => view?.onReady?.());
  expect(screen.getByText('4:3, 16:9')).toBeTruthy();
  await press('Use GoogleVision');
  await press('Apply Ratio');
  expect(currentPage()).toBe('qrCodeScannerPage');
  expect(view).toMatchObject({ ratio: '1:1', detector: 'vision' });

  act(() => {
    show('one', 'two');
    show('three');
  });
  expect(screen.getByText('one')).toBeTruthy();
  await press('OK');
  expect(screen.queryByText('QR Code Detail:')).toBeNull();
  act(() => show('four'));
  expect(screen.getByText('four')).toBeTruthy();
});

const photo = { uri: 'file:photo', name: 'photo.png', size: 1, extension: 'png', width: 600, height: 3000 };

it.each([
  ['two codes', async () => ['one', 'two'], 'QR 1: one\n\nQR 2: two'],
  ['no code', async () => [], ''],
  [
    'an unreadable picture',
    () => Promise.reject(Object.assign(new Error('Broken'), { code: 'ERR' })),
    'qr scanner error: {\n  "message": "Broken",\n  "code": "ERR"\n}',
  ],
])('shows the result for %s', async (_case, read, told) => {
  vi.spyOn(imagePicker, 'pickFromGallery').mockResolvedValue([photo]);
  vi.spyOn(imageCompressor, 'scaleImage').mockResolvedValue('file:scaled');
  const scan = vi.spyOn(QrScannerModule, 'scanImage').mockImplementation(read);
  await renderScreen(screens, 'qrGalleryPage');
  await press('Direct gallery select');
  await settled();
  expect(scan).toHaveBeenLastCalledWith('file:scaled');
  expect(screen.getByText('Image Title: photo.png').nextSibling?.textContent).toBe(told);
});
