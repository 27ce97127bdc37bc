import * as Crypto from 'expo-crypto';

export const random = () => Math.random();

export const randomBytes = (count: number): Uint8Array => Crypto.getRandomBytes(count);
