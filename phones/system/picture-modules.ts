// Replaces Expo's native modules for pictures: `expo-camera`, `expo-image-picker` and `expo-image-manipulator`. The
// camera's view is one of `views.ts`.
import type { NativeModule, ToApp } from './bridge';
import type { Device, Size } from './device';
import { SharedObject, SharedRef } from './expo-classes';
import { permissionFor } from './permissions';
import type { Stage } from './stage';

/** How long the camera or the gallery takes to slide out on iOS. ImagePickerHandler.swift returns its result before. */
const SLIDE_MS = 400;

/** Takes a picture with the camera, or picks one from the gallery: always the one that the journey has prepared. */
function picker(device: Device, stage: Stage): NativeModule {
  const camera = permissionFor('camera', device, stage);
  const photos = permissionFor('photos', device, stage);
  /** Without a prepared picture, the user closes the camera or the gallery. */
  const pick = async () => {
    if (device.system === 'ios') device.systemWindowGone = Date.now() + SLIDE_MS;
    else await stage.cover(() => {});
    return device.picture
      ? { canceled: false, assets: [{ type: 'image', assetId: null, ...device.picture }] }
      : { canceled: true, assets: null };
  };
  return {
    getMediaLibraryPermissionsAsync: photos.read,
    requestMediaLibraryPermissionsAsync: photos.request,
    async launchCameraAsync() {
      // Android's module asks for the permission by itself.
      if (device.system === 'android') await camera.request();
      return camera.guard(pick)();
    },
    launchImageLibraryAsync: pick,
  };
}

/** The edited pictures have the right size and name, but still the content of the original. */
function manipulator(device: Device, toApp: ToApp): NativeModule {
  const { files } = device;
  class Picture extends SharedRef {
    constructor(
      private readonly source: string,
      readonly width: number,
      readonly height: number,
    ) {
      super();
    }
    saveAsync({ format = 'jpeg' }: { format?: string }) {
      const uri = `file:///data/cache/ImageManipulator/${files.size}.${format === 'jpeg' ? 'jpg' : format}`;
      files.set(uri, files.get(this.source) ?? Buffer.alloc(0));
      return toApp(Promise.resolve({ uri, width: this.width, height: this.height }));
    }
  }
  class Context extends SharedObject {
    private size: Size = device.picture ?? { width: 100, height: 100 };
    constructor(private readonly source: string) {
      super();
    }
    resize({ width, height }: Size) {
      this.size = { width, height };
      return this;
    }
    crop({ width, height }: Size) {
      this.size = { width, height };
      return this;
    }
    renderAsync() {
      return toApp(Promise.resolve(new Picture(this.source, this.size.width, this.size.height)));
    }
  }
  return { Context, Image: Picture, manipulate: (source: string) => new Context(source) };
}

export function pictureModules(device: Device, stage: Stage, toApp: ToApp): Record<string, NativeModule> {
  const { read, request } = permissionFor('camera', device, stage);
  return {
    ExpoCamera: {
      getCameraPermissionsAsync: read,
      requestCameraPermissionsAsync: request,
      /** The file of a picture with a QR code contains the code's text. */
      async scanFromURLAsync(address: string) {
        const text = device.files.get(address)?.toString();
        return text ? [{ type: 'qr', data: text }] : [];
      },
    },
    ExponentImagePicker: picker(device, stage),
    ExpoImageManipulator: manipulator(device, toApp),
  };
}
