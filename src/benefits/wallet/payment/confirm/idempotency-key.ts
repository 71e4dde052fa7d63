import { randomBytes } from '@/platform/secure-random';

const SYMBOLS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ+abcdefghijklmnopqrstuvwxyz-';
const LENGTH = 21;

/** However often it is sent, a payment with one key is made once. */
export const generateIdempotencyKey = (): string =>
  // There are 64 symbols, so each is as likely as the others.
  Array.from(randomBytes(LENGTH), (byte) => SYMBOLS[byte % SYMBOLS.length]).join('');
