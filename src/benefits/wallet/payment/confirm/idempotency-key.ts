import { randomBytes } from '@/platform/secure-random';

const SYMBOLS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ+abcdefghijklmnopqrstuvwxyz-';
const LENGTH = 21;

/** The backend makes payments with the same key only once, however often they are sent. */
export const generateIdempotencyKey = (): string =>
  // 256 is a multiple of the 64 symbols, so all symbols are equally likely.
  Array.from(randomBytes(LENGTH), (byte) => SYMBOLS[byte % SYMBOLS.length]).join('');
