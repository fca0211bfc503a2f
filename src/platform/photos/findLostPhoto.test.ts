import { afterAll, expect, it, vi } from 'vitest';

/** Past the browser's version, which stands first here. */
const phones = './findLostPhoto.ts';

class File {
  constructor(
    readonly uri: string,
    readonly size: number,
    readonly modificationTime: number,
  ) {}
}

afterAll(() => {
  vi.doUnmock('expo-file-system');
});

it('finds what the camera has written since, but no older picture and no empty file', async () => {
  const files = [
    new File('older', 9, 100),
    new File('first', 9, 300),
    new File('last', 9, 400),
    new File('none', 0, 500),
  ];
  class Directory {
    exists = true;
    list = () => files;
  }
  vi.doMock('expo-file-system', () => ({ File, Directory, Paths: {} }));
  const { findLostPhoto } = (await import(phones)) as { findLostPhoto: (since: number) => string | undefined };
  expect([200, 450].map(findLostPhoto)).toEqual(['last', undefined]);
});
