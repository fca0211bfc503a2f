import { expect, it } from 'vitest';
import { connect, defaultConfig } from './Socket';

it('lays the given options over its own, for every connection anew', async () => {
  const options = { autoConnect: false, reconnectionAttempts: 3 };
  const first = await connect('http://live.test', options);
  const second = await connect('http://live.test', options);
  expect(first.io.opts).toMatchObject({ ...defaultConfig, ...options });
  expect(second.io).not.toBe(first.io);
});
