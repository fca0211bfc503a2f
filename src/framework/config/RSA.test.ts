import { generateKeyPairSync, sign } from 'node:crypto';
import { afterEach, expect, it } from 'vitest';
import { RSA } from './RSA';
import { settings } from './settings';

const given = settings.rsaPublicKey;
afterEach(() => void (settings.rsaPublicKey = given));

const signedBy = (data: string, privateKey: string): string =>
  sign('sha256', Buffer.from(data), privateKey).toString('base64');

it.each([1024, 2048])('knows what a key of %i bits has signed from anything else', (modulusLength) => {
  const publicKeyEncoding = { type: 'spki', format: 'pem' } as const;
  const privateKeyEncoding = { type: 'pkcs8', format: 'pem' } as const;
  const mine = generateKeyPairSync('rsa', { modulusLength, publicKeyEncoding, privateKeyEncoding });
  const other = generateKeyPairSync('rsa', { modulusLength, publicKeyEncoding, privateKeyEncoding });
  const signature = signedBy('广州 T恤', mine.privateKey);

  expect(RSA.RSAVerify('广州 T恤', signature)).toBe(false);
  // Build settings carry the line breaks written out.
  for (const key of [mine.publicKey, mine.publicKey.replaceAll('\n', '\\n')]) {
    settings.rsaPublicKey = key;
    expect(RSA.RSAVerify('广州 T恤', signature)).toBe(true);
  }
  expect(RSA.RSAVerify('杭州 T恤', signature)).toBe(false);
  expect(RSA.RSAVerify('广州 T恤', signedBy('广州 T恤', other.privateKey))).toBe(false);
  expect(RSA.RSAVerify('广州 T恤', signature.slice(4))).toBe(false);
  expect(RSA.RSAVerify('广州 T恤', '不是签名')).toBe(false);
});
