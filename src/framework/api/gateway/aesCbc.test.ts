import { createCipheriv, randomBytes } from 'node:crypto';
import { expect, it } from 'vitest';
import { decryptAesCbc } from './aesCbc';

it.each([0, 1, 15, 16, 100])('opens what OpenSSL enciphered: %i bytes', (length) => {
  const [key, vector, text] = [randomBytes(32), randomBytes(16), randomBytes(length)];
  const cipher = createCipheriv('aes-256-cbc', key, vector);
  const data = Buffer.concat([cipher.update(text), cipher.final()]);
  expect(Buffer.from(decryptAesCbc(key, vector, data))).toEqual(text);
});
