import { expect, it } from 'vitest';
import { decipherSecret } from './decipherSecret';

it.each([
  ['', 'U2FsdGVkX19v0FcNctX+svPCkbDuA4s1bJ95SHveD5w='],
  ['a', 'U2FsdGVkX1+Ax4QyP9HOR4vjpCcB7XvumQakyBa0aFc='],
  ['0123456789abcde', 'U2FsdGVkX1/AGFIovbrHlQ7D8FIiAorr/s4n3bJZXIY='],
  ['0123456789abcdef', 'U2FsdGVkX19qJyKAQy/eB9IyXBrQfho001nCXHNNBcwUze1ViPeZYxO+x9TPLb12'],
])('opens what OpenSSL enciphered: "%s"', (secret, enciphered) => {
  expect(decipherSecret(enciphered, 'pass')).toBe(secret);
});
