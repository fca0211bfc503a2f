import { md5 } from '@noble/hashes/legacy.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { decryptAesCbc } from './aesCbc';

const fromBase64 = (text: string): Uint8Array => Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

/** Opens what `openssl enc -aes-256-cbc -md md5 -a` made: "Salted__", eight bytes of salt, then the cipher text. */
export const decipherSecret = (enciphered: string, passPhrase: string): string => {
  const bytes = fromBase64(enciphered);
  const pass = concatBytes(utf8ToBytes(passPhrase), bytes.slice(8, 16));
  const first = md5(pass);
  const second = md5(concatBytes(first, pass));
  const vector = md5(concatBytes(second, pass));
  return new TextDecoder().decode(decryptAesCbc(concatBytes(first, second), vector, bytes.slice(16)));
};
