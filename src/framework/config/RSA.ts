import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { settings } from './settings';

/** The DER prefix that names SHA-256 in a signature. */
const DIGEST_NAME = '3031300d060960864801650304020105000420';

const fromBase64 = (text: string): Uint8Array => Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

const toNumber = (bytes: Uint8Array): bigint => BigInt(`0x0${bytesToHex(bytes)}`);

/** The contents of consecutive DER elements. */
const readElements = (bytes: Uint8Array): Uint8Array[] => {
  const elements: Uint8Array[] = [];
  let at = 0;
  while (at < bytes.length) {
    let length = bytes[at + 1] ?? 0;
    at += 2;
    if (length > 0x80) {
      const digits = length - 0x80;
      length = Number(toNumber(bytes.subarray(at, at + digits)));
      at += digits;
    }
    elements.push(bytes.subarray(at, at + length));
    at += length;
  }
  return elements;
};

const elementAt = (bytes: Uint8Array, index: number): Uint8Array => {
  const element = readElements(bytes)[index];
  if (!element) throw new Error('This is not a public key');
  return element;
};

const readKey = (pem: string): { modulus: bigint; exponent: bigint } => {
  const envelope = elementAt(fromBase64(pem.replace(/-----[^-]+-----|\\n|\s/g, '')), 0);
  // The first byte of a bit string is its number of unused bits.
  const key = elementAt(elementAt(envelope, 1).subarray(1), 0);
  return { modulus: toNumber(elementAt(key, 0)), exponent: toNumber(elementAt(key, 1)) };
};

const powerOf = (base: bigint, exponent: bigint, modulus: bigint): bigint => {
  let result = 1n;
  let square = base;
  for (let rest = exponent; rest > 0n; rest >>= 1n) {
    if (rest & 1n) result = (result * square) % modulus;
    square = (square * square) % modulus;
  }
  return result;
};

const isSigned = (data: string, signature: string): boolean => {
  const { modulus, exponent } = readKey(settings.rsaPublicKey);
  const size = Math.ceil(modulus.toString(16).length / 2);
  const signed = fromBase64(signature);
  if (signed.length !== size || toNumber(signed) >= modulus) return false;
  const digest = DIGEST_NAME + bytesToHex(sha256(utf8ToBytes(data)));
  const padding = 'ff'.repeat(size - 3 - digest.length / 2);
  const opened = powerOf(toNumber(signed), exponent, modulus);
  return opened.toString(16).padStart(size * 2, '0') === `0001${padding}00${digest}`;
};

/** Checks signatures with the platform's public key. */
export const RSA = {
  /** `signature` is the Base64 text of a SHA-256 RSA signature. */
  RSAVerify(data: string, signature: string): boolean {
    try {
      return isSigned(data, signature);
    } catch {
      return false;
    }
  },
};
