/*
 * Tests the QR code search on pictures drawn in memory. `picture` paints the rows of bits below as
 * black squares on white, in the RGBA layout of a canvas, and `findQrCodes` must return their
 * texts and places.
 */
import { expect, test } from 'vitest';
import { findQrCodes } from './qr-codes';

// Two QR codes, with one hexadecimal number per row and one bit per module.
const PAYMENT =
  '1fce87f 1043941 174e15d 1756b5d 175515d 104c041 1fd557f 0009500 18eda18 1c34e3e 0f4be4b 02163c9 124d141 1b253a2 164873b 11a61ed 12d0df4 001b510 1fd2551 105e710 1747bf4 1743e43 1740f0d 10595b1 1fd6189';
const TICKET =
  '1fc17f 104541 17475d 17555d 17595d 104a41 1fd57f 000000 18e218 14379d 05f16a 1ba3e7 18e7fb 00113a 1fd6ae 105c76 1746aa 174bfc 1747bf 105ff4 1fd90a';

/**
 * Pixels per module. PAYMENT has 25 rows and so measures 125 pixels, TICKET has 21 and measures
 * 105.
 */
const MODULE = 5;

function picture(width: number, height: number, codes: { rows: string; left: number; top: number }[]) {
  const data = new Uint8ClampedArray(width * height * 4).fill(255);
  for (const { rows, left, top } of codes) {
    const modules = rows.split(' ').map((row) => Number.parseInt(row, 16));
    for (let y = 0; y < modules.length * MODULE; y++) {
      for (let x = 0; x < modules.length * MODULE; x++) {
        const row = modules[Math.floor(y / MODULE)] ?? 0;
        // The highest bit is the leftmost module. With 25 modules, x = 7 lies in column 1, so the
        // row is shifted right by 23.
        const isDark = (row >> (modules.length - 1 - Math.floor(x / MODULE))) & 1;
        // Blackens red, green and blue, and leaves the fourth byte, alpha, at 255.
        if (isDark) data.fill(0, ((top + y) * width + left + x) * 4, ((top + y) * width + left + x) * 4 + 3);
      }
    }
  }
  return { data, width, height };
}

test('finds all QR codes in a picture, with their positions', async () => {
  const codes = await findQrCodes(
    picture(400, 200, [
      { rows: PAYMENT, left: 30, top: 40 },
      { rows: TICKET, left: 240, top: 50 },
    ]),
  );
  // Sorted, so that the order of finding doesn't matter. Capitals sort before small letters.
  expect(codes.map(({ data }) => data).sort()).toEqual(['SG-4711', 'https://pay.kindora.es/q/7']);
  const payment = codes.find(({ data }) => data.startsWith('https'));
  // A precision of -1 allows a difference of less than 5 pixels, which is one module.
  expect(payment?.bounds.origin.x).toBeCloseTo(30, -1);
  expect(payment?.bounds.origin.y).toBeCloseTo(40, -1);
  expect(payment?.bounds.size.width).toBeCloseTo(125, -1);
});

test('finds nothing in an empty picture', async () => {
  expect(await findQrCodes(picture(100, 100, []))).toEqual([]);
});
