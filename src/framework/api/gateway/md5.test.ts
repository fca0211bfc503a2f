import { createHash, randomBytes } from 'node:crypto';
import { expect, it } from 'vitest';
import { md5 } from './md5';

it.each([0, 1, 55, 56, 64, 1000])('digests %i bytes as OpenSSL does', (length) => {
  const bytes = randomBytes(length);
  expect(Buffer.from(md5(bytes))).toEqual(createHash('md5').update(bytes).digest());
});
