import { afterAll, expect, it, vi } from 'vitest';
import type { OldCopies } from './types';

/** Past the browser's version, which stands first here. */
const phones = './oldCopies.ts';

afterAll(() => {
  vi.doUnmock('expo-file-system');
});

it('deletes old copies, but none that a draft names or that may be in use', async () => {
  const deleted: string[] = [];
  class File {
    size = 5;
    constructor(
      readonly name: string,
      readonly modificationTime = 0,
    ) {}
    delete = () => deleted.push(this.name);
  }
  const folders: Record<string, File[]> = {
    '': [new File('state.json'), new File('encoded.mp4')],
    ImagePicker: [new File('old.jpeg'), new File('draft.jpeg'), new File('new.jpeg', Date.now())],
  };
  class Directory {
    exists: boolean;
    constructor(
      _parent?: unknown,
      readonly folder = '',
    ) {
      this.exists = folder in folders;
    }
    list = () => folders[this.folder];
  }
  vi.doMock('expo-file-system', () => ({ File, Directory, Paths: { cache: new Directory() } }));
  const { oldCopies } = (await import(phones)) as { oldCopies: OldCopies };
  const draft = '{"uri":"file:///cache/ImagePicker/draft.jpeg"}';
  expect(oldCopies.getSize(draft)).toBe(10);
  oldCopies.discard(draft);
  expect(deleted).toEqual(['old.jpeg', 'encoded.mp4']);
});
