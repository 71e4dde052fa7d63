export type PickedImage = {
  uri: string;
  fileName?: string;
  fileSize: number;
  /** The media type, such as "image/jpeg". If it is null, `base64` contains the file, to detect the type from. */
  type: string | null;
  width: number;
  height: number;
  base64?: string;
};

export type PickResult =
  { kind: 'cancelled' } | { kind: 'error'; message: string } | { kind: 'picked'; assets: PickedImage[] };

export type ImageFormat = 'JPEG' | 'PNG' | 'WEBP';

export type ImageSize = { width: number; height: number };

export type ResizedImage = { uri: string; name: string; size: number; width: number; height: number };

export type CropArea = { offset: { x: number; y: number }; size: ImageSize; resizeMode?: 'stretch' };
