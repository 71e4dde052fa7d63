// Draws QR codes for the merchants' short texts: always version 3, the lowest error correction and the first mask.

const SIZE = 29;
const DATA_BYTES = 55;
const CORRECTION_BYTES = 15;
/** Tells readers the error correction level and the mask. */
const FORMAT = 0x77c4;

/** Multiplies two elements of the finite field with 256 elements, in which the error correction is computed. */
function times(a: number, b: number): number {
  let product = 0;
  for (let bit = 7; bit >= 0; bit -= 1) {
    product = (product << 1) ^ (product >> 7 ? 0x11d : 0);
    if ((b >> bit) & 1) product ^= a;
  }
  return product;
}

function divisor(): number[] {
  let polynomial = [1];
  for (let power = 1, i = 0; i < CORRECTION_BYTES; i += 1, power = times(power, 2)) {
    const shifted = [...polynomial, 0];
    polynomial = shifted.map((factor, index) => factor ^ times(polynomial[index - 1] ?? 0, power));
  }
  return polynomial.slice(1);
}

function correctionOf(data: readonly number[]): number[] {
  const factors = divisor();
  let rest = factors.map(() => 0);
  for (const byte of data) {
    const [first = 0, ...others] = rest;
    rest = [...others, 0].map((value, index) => value ^ times(factors[index] ?? 0, first ^ byte));
  }
  return rest;
}

const bitsOf = (value: number, length: number) => value.toString(2).padStart(length, '0');

function codewords(text: string): string {
  const bytes = [...new TextEncoder().encode(text)];
  if (bytes.length > DATA_BYTES - 2) throw new Error(`"${text}" is too long for a code`);
  const written = `0100${bitsOf(bytes.length, 8)}${bytes.map((byte) => bitsOf(byte, 8)).join('')}0000`;
  const data = (written.match(/.{8}/g) ?? []).map((bits) => Number.parseInt(bits, 2));
  for (let i = 0; data.length < DATA_BYTES; i += 1) data.push(i % 2 ? 0x11 : 0xec);
  return [...data, ...correctionOf(data)].map((byte) => bitsOf(byte, 8)).join('');
}

/** The small squares of the code, row by row. True: dark. */
function modulesOf(text: string): boolean[][] {
  const grid: (boolean | undefined)[][] = Array.from({ length: SIZE }, () => Array(SIZE).fill(undefined));
  const set = (x: number, y: number, isDark: boolean) => {
    const row = grid[y];
    if (row && x >= 0 && x < SIZE) row[x] = isDark;
  };
  const rings = (centreX: number, centreY: number, radius: number, lightRings: readonly number[]) => {
    for (let dy = -radius; dy <= radius; dy += 1) {
      for (let dx = -radius; dx <= radius; dx += 1) {
        set(centreX + dx, centreY + dy, !lightRings.includes(Math.max(Math.abs(dx), Math.abs(dy))));
      }
    }
  };
  for (let i = 0; i < SIZE; i += 1) {
    set(6, i, i % 2 === 0);
    set(i, 6, i % 2 === 0);
  }
  rings(3, 3, 4, [2, 4]);
  rings(SIZE - 4, 3, 4, [2, 4]);
  rings(3, SIZE - 4, 4, [2, 4]);
  rings(SIZE - 7, SIZE - 7, 2, [1]);
  for (let i = 0; i < 15; i += 1) {
    const isDark = Boolean((FORMAT >> i) & 1);
    if (i < 8) set(8, i < 6 ? i : i + 1, isDark);
    else set(i === 8 ? 7 : 14 - i, 8, isDark);
    if (i < 8) set(SIZE - 1 - i, 8, isDark);
    else set(8, SIZE - 15 + i, isDark);
  }
  set(8, SIZE - 8, true);

  // The data fills two columns at a time, alternately upwards and downwards, and skips squares that are already set.
  const bits = codewords(text);
  let next = 0;
  for (let right = SIZE - 1, goesUp = true; right > 0; right -= 2, goesUp = !goesUp) {
    if (right === 6) right = 5;
    for (let step = 0; step < SIZE; step += 1) {
      const y = goesUp ? SIZE - 1 - step : step;
      for (const x of [right, right - 1]) {
        if (grid[y]?.[x] !== undefined) continue;
        set(x, y, (bits[next] === '1') !== ((x + y) % 2 === 0));
        next += 1;
      }
    }
  }
  return grid.map((row) => row.map(Boolean));
}

const QUIET = 4;

/** Draws the code as SVG, 370 points wide, with the light border that scanners need. */
export function drawQrCode(text: string): string {
  const squares = modulesOf(text).flatMap((row, y) =>
    row.flatMap((isDark, x) => (isDark ? `M${x + QUIET} ${y + QUIET}h1v1h-1z` : [])),
  );
  const side = SIZE + 2 * QUIET;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${side * 10}" height="${side * 10}" viewBox="0 0 ${side} ${side}">
<path fill="#fff" d="M0 0h${side}v${side}H0z"/><path d="${squares.join('')}"/></svg>`;
}
