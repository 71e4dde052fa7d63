import * as Crypto from 'expo-crypto';

export const randomBytes = (count: number): Uint8Array => Crypto.getRandomBytes(count);
export const uuid = (): string => Crypto.randomUUID();
