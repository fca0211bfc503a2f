import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';

const fromBase64 = (text: string): Uint8Array => Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

/**
 * Decrypts the output of `openssl enc -aes-256-cbc -md md5 -a`: "Salted__", eight bytes of salt, then the cipher text.
 */
export const decipherSecret = (enciphered: string, passPhrase: string): string => {
  const bytes = fromBase64(enciphered);
  const pass = [...new TextEncoder().encode(passPhrase), ...bytes.slice(8, 16)];
  const first = md5(Uint8Array.from(pass));
  const second = md5(Uint8Array.of(...first, ...pass));
  const vector = md5(Uint8Array.of(...second, ...pass));
  return new TextDecoder().decode(cbc(Uint8Array.of(...first, ...second), vector).decrypt(bytes.slice(16)));
};
