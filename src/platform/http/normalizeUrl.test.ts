import { expect, it } from 'vitest';
import { normalizeUrl } from './normalizeUrl';

it.each([
  ['//img.tavo.test/a.jpg', 'https://img.tavo.test/a.jpg'],
  ['http://img.tavo.test/a.jpg?from=http://b.test/', 'https://img.tavo.test/a.jpg?from=http://b.test/'],
  ['http://10.0.2.2:8788/a.jpg', 'http://10.0.2.2:8788/a.jpg'],
  ['file:///a.jpg', 'file:///a.jpg'],
])('%s is loaded from %s', (url, address) => expect(normalizeUrl(url)).toBe(address));
