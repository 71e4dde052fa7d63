import { File, Paths } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { type ImagePickerResult, launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { Image, Platform } from 'react-native';
import { fitInto } from './fit-into';
import type { CropArea, ImageFormat, ImageSize, PickedImage, PickResult, ResizedImage } from './images-types';
import { uuid } from './secure-random';
import { holdModals } from './ui/use-modal-turn';

export type * from './images-types';

const formats = { JPEG: SaveFormat.JPEG, PNG: SaveFormat.PNG, WEBP: SaveFormat.WEBP };

/** On iOS, the picker resolves while the camera or the gallery is still closing. */
const CLOSING_MS = 600;

/** A link or a message may open another page below the camera or the gallery. Modals of that page have to wait. */
async function openAlone(open: () => Promise<ImagePickerResult>): Promise<ImagePickerResult> {
  if (Platform.OS !== 'ios') return open();
  const release = holdModals();
  try {
    return await open();
  } finally {
    await new Promise((resolve) => setTimeout(resolve, CLOSING_MS));
    release();
  }
}

async function pick(open: () => Promise<ImagePickerResult>, limit: number): Promise<PickResult> {
  try {
    const result = await openAlone(open);
    if (result.canceled) return { kind: 'cancelled' };
    const assets = await Promise.all(
      result.assets.slice(0, limit).map(async (asset): Promise<PickedImage> => {
        const file = new File(asset.uri);
        return {
          uri: asset.uri,
          ...(asset.fileName && { fileName: asset.fileName }),
          fileSize: asset.fileSize ?? file.size,
          type: asset.mimeType ?? null,
          width: asset.width,
          height: asset.height,
          ...(!asset.mimeType && { base64: await file.base64() }),
        };
      }),
    );
    return { kind: 'picked', assets };
  } catch (error) {
    return { kind: 'error', message: error instanceof Error ? error.message : String(error) };
  }
}

export const takePhoto = (): Promise<PickResult> => pick(() => launchCameraAsync({ mediaTypes: ['images'] }), 1);

export const pickImages = ({ limit = 1 }: { limit?: number } = {}): Promise<PickResult> =>
  pick(
    () =>
      launchImageLibraryAsync({ mediaTypes: ['images'], allowsMultipleSelection: limit > 1, selectionLimit: limit }),
    limit,
  );

export const sizeOf = (uri: string): Promise<ImageSize> =>
  new Promise((resolve, reject) => {
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject);
  });

/** Saves a copy that fits into the box and keeps the aspect ratio. `quality` is from 0 to 100. */
export async function resize(uri: string, box: ImageSize, format: ImageFormat, quality: number): Promise<ResizedImage> {
  const picture = await ImageManipulator.manipulate(uri)
    .resize(fitInto(box, await sizeOf(uri)))
    .renderAsync();
  const saved = await picture.saveAsync({ format: formats[format], compress: quality / 100 });
  const file = new File(saved.uri);
  return { uri: saved.uri, name: file.name, size: file.size, width: saved.width, height: saved.height };
}

/** Crops a picture, which may be at a web address. Returns the address of the cropped copy. */
export async function crop(uri: string, { offset, size }: CropArea): Promise<string> {
  const isRemote = /^https?:/i.test(uri);
  const source = isRemote ? await File.downloadFileAsync(uri, new File(Paths.cache, `${uuid()}.image`)) : undefined;
  try {
    const picture = await ImageManipulator.manipulate(source?.uri ?? uri)
      .crop({ originX: offset.x, originY: offset.y, ...size })
      .renderAsync();
    return (await picture.saveAsync({ format: SaveFormat.PNG })).uri;
  } finally {
    source?.delete();
  }
}
