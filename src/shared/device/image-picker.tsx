import { commonSelectors, showGlobalModal } from '@/base/common-slice';
import { store } from '@/base/store';
import { obtainCurrentPermission, PermissionType } from '@/platform/permissions';
import { ImagePickerModal } from './image-picker-modal';
import { type PickedImageRecord, pickFromCamera, pickFromGallery } from './pick-images';

class ImagePicker {
  readonly pickFromCamera = pickFromCamera;
  readonly pickFromGallery = pickFromGallery;

  /** Lets the user choose between camera and library. Null when nothing was chosen. */
  async pickImage(): Promise<PickedImageRecord | null> {
    const { permissionDetails } = await obtainCurrentPermission(PermissionType.CAMERA);
    const hasCamera = permissionDetails[PermissionType.CAMERA] !== 'unavailable';
    return new Promise((resolve) => {
      const modal = <ImagePickerModal showPhotoBtn={hasCamera} onComplete={resolve} />;
      store.dispatch(showGlobalModal(modal));
      // The back key takes the modal away without a word to it.
      const unsubscribe = store.subscribe(() => {
        if (commonSelectors.globalModalChildren(store.getState())?.includes(modal)) return;
        unsubscribe();
        // A choice dismisses the modal first and is told right after.
        queueMicrotask(() => resolve(null));
      });
    });
  }
}

export const imagePicker = new ImagePicker();
