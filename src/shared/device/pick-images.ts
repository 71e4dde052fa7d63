import { showGlobalModal } from '@/base/common-slice';
import { store } from '@/base/store';
import { type PickedImage, type PickResult, pickImages, takePhoto } from '@/platform/images';
import { obtainPermission, PermissionType } from '@/platform/permissions';
import { CameraAccessModal, NoCameraModal } from './go-to-settings-modal';
import { appendExtension, decideExtension, fileNameOf } from './image-format';

export interface PickedImageRecord {
  uri: string;
  name: string;
  /** In bytes. */
  size: number;
  extension: string | null;
  width: number;
  height: number;
}

function toRecord({ uri, fileName, fileSize, type, width, height, base64 }: PickedImage): PickedImageRecord {
  const extension = decideExtension(uri, base64, type);
  const name = appendExtension(fileName || fileNameOf(uri), extension);
  return { uri, name, size: fileSize, extension, width, height };
}

const toRecords = (result: PickResult): PickedImageRecord[] | null =>
  result.kind === 'picked' ? result.assets.map(toRecord) : null;

/** Null if the user cancels, or if the camera can't be used. In that case a modal says why. */
export async function pickFromCamera(): Promise<PickedImageRecord[] | null> {
  const { permissionGranted, permissionDetails } = await obtainPermission(PermissionType.CAMERA);
  if (permissionGranted) return toRecords(await takePhoto());
  const hasCamera = permissionDetails[PermissionType.CAMERA] !== 'unavailable';
  store.dispatch(showGlobalModal(hasCamera ? CameraAccessModal : NoCameraModal));
  return null;
}

export const pickFromGallery = async (selectionLimit = 1): Promise<PickedImageRecord[] | null> =>
  toRecords(await pickImages({ limit: selectionLimit }));
