import type { ImageSize } from './images-types';

/** The largest size that fits into the box and keeps the picture's aspect ratio. Small pictures are enlarged. */
export function fitInto(box: ImageSize, { width, height }: ImageSize): ImageSize {
  const factor = Math.min(box.width / width, box.height / height);
  return { width: Math.max(1, Math.round(width * factor)), height: Math.max(1, Math.round(height * factor)) };
}
