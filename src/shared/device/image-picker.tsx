import { commonSelectors, showGlobalModal } from '@/base/common-slice';
import { store } from '@/base/store';
import { obtainCurrentPermission, PermissionType } from '@/platform/permissions';
import { ImagePickerModal } from './image-picker-modal';
import { type PickedImageRecord, pickFromCamera, pickFromGallery } from './pick-images';

class ImagePicker {
  readonly pickFromCamera = pickFromCamera;
  readonly pickFromGallery = pickFromGallery;

  /** Lets the user choose between camera and library. Null if the user picks no image. */
  async pickImage(): Promise<PickedImageRecord | null> {
    const { permissionDetails } = await obtainCurrentPermission(PermissionType.CAMERA);
    const hasCamera = permissionDetails[PermissionType.CAMERA] !== 'unavailable';
    return new Promise((resolve) => {
      const modal = <ImagePickerModal showPhotoBtn={hasCamera} onComplete={resolve} />;
      store.dispatch(showGlobalModal(modal));
      // The back key closes the modal without calling `onComplete`.
      const unsubscribe = store.subscribe(() => {
        if (commonSelectors.globalModalChildren(store.getState())?.includes(modal)) return;
        unsubscribe();
        // If the user has chosen an image, the modal closes and calls `onComplete` right after. That result has to win.
        queueMicrotask(() => resolve(null));
      });
    });
  }
}

export const imagePicker = new ImagePicker();
