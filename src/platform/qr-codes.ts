import type readCode from 'jsqr';

type Box = { left: number; top: number; right: number; bottom: number };

export type QrCode = {
  data: string;
  bounds: { origin: { x: number; y: number }; size: { width: number; height: number } };
};

type Pixels = { data: Uint8ClampedArray; width: number; height: number };

const MOST_CODES = 8;

/**
 * Finds every QR code in a picture. The reader finds only one at a time, and may fail when another is next to it. So it
 * searches the whole picture first, then overlapping parts. Each code is painted over as soon as it is found.
 */
export async function findQrCodes({ data, width, height }: Pixels): Promise<QrCode[]> {
  // Loaded with the first picture: the reader is large, and few users need it.
  const { default: read } = await import('jsqr');
  const pixels = new Uint8ClampedArray(data);
  const codes: QrCode[] = [];

  const lookAt = (part: Box): boolean => {
    const found = readPart(read, pixels, width, part);
    if (!found) return false;
    const { text, box } = found;
    const { left, top, right, bottom } = box;
    if (text) {
      codes.push({
        data: text,
        bounds: { origin: { x: left, y: top }, size: { width: right - left, height: bottom - top } },
      });
    }
    for (let y = top; y < bottom; y++) pixels.fill(255, (y * width + left) * 4, (y * width + right) * 4);
    return true;
  };

  const whole = { left: 0, top: 0, right: width, bottom: height };
  const [across, down] = [Math.floor(width * 0.4), Math.floor(height * 0.4)];
  const parts = [
    whole,
    { ...whole, right: width - across },
    { ...whole, left: across },
    { ...whole, bottom: height - down },
    { ...whole, top: down },
  ];
  for (const part of parts) {
    for (let looks = 0; looks < MOST_CODES && lookAt(part); looks++);
  }
  return codes;
}

function readPart(
  read: typeof readCode,
  pixels: Uint8ClampedArray,
  pictureWidth: number,
  part: Box,
): { text: string; box: Box } | undefined {
  const [width, height] = [part.right - part.left, part.bottom - part.top];
  const copy = new Uint8ClampedArray(width * height * 4);
  for (let y = 0; y < height; y++) {
    const start = ((part.top + y) * pictureWidth + part.left) * 4;
    copy.set(pixels.subarray(start, start + width * 4), y * width * 4);
  }
  const code = read(copy, width, height);
  if (!code) return undefined;
  const { topLeftCorner, topRightCorner, bottomLeftCorner, bottomRightCorner } = code.location;
  const corners = [topLeftCorner, topRightCorner, bottomLeftCorner, bottomRightCorner];
  const [across, down] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
  const box = {
    left: part.left + Math.max(0, Math.floor(Math.min(...across))),
    top: part.top + Math.max(0, Math.floor(Math.min(...down))),
    right: part.left + Math.min(width, Math.ceil(Math.max(...across))),
    bottom: part.top + Math.min(height, Math.ceil(Math.max(...down))),
  };
  return { text: code.data, box };
}
