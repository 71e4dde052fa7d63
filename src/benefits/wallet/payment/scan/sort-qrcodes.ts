import { Dimensions } from 'react-native';
import type { DetectedCode } from '@/platform/camera-view';

/** A fraction of the window's width. */
export const TARGET_BOX_WIDTH = 0.8;

/** Returns how much of a code's height lies within a horizontal band. */
export const calculateVisibleLength = (top: number, bottom: number, bandTop: number, bandBottom: number): number =>
  bottom < bandTop || top > bandBottom ? 0 : Math.abs(Math.min(bottom, bandBottom) - Math.max(top, bandTop));

/**
 * Moves the codes at the height of the target box to the front, since the user is aiming at them. The box is in the
 * middle of the camera view.
 */
export function sortQrcodes(
  codes: readonly DetectedCode[],
  cameraLayout: { height: number } | undefined,
  windowWidth = Dimensions.get('window').width,
): DetectedCode[] {
  if (!cameraLayout) return [...codes];
  const side = TARGET_BOX_WIDTH * windowWidth;
  const centre = cameraLayout.height / 2;
  const isAimedAt = ({ bounds: { origin, size } }: DetectedCode) => {
    const visible = calculateVisibleLength(origin.y, origin.y + size.height, centre - side / 2, centre + side / 2);
    return visible / side >= 0.5 || visible / size.height > 0.5;
  };
  return [...codes.filter(isAimedAt), ...codes.filter((code) => !isAimedAt(code))];
}
