const POLYNOMIAL = 0x1021;

/** A lookup table: how each value of a byte changes the register. */
const table = Array.from({ length: 256 }, (_, byte) => {
  let register = byte << 8;
  for (let bit = 0; bit < 8; bit += 1) register = register & 0x8000 ? (register << 1) ^ POLYNOMIAL : register << 1;
  return register & 0xffff;
});

/** CRC-16/CCITT-FALSE of the text's UTF-8 bytes, as four capital hexadecimal digits. */
export function computeCRC(text: string, swapBytes = false): string {
  let register = 0xffff;
  for (const byte of new TextEncoder().encode(text)) {
    register = ((register << 8) & 0xffff) ^ (table[(register >> 8) ^ byte] ?? 0);
  }
  const digits = register.toString(16).toUpperCase().padStart(4, '0');
  return swapBytes ? digits.slice(2) + digits.slice(0, 2) : digits;
}
