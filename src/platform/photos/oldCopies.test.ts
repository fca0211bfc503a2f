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
    '': [
      new File('state.json'),
      new File('encoded.mp4'),
      new File('album-1-1.jpg'),
      new File('album-2-1.jpg', Date.now()),
    ],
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
  expect(oldCopies.getSize(draft)).toBe(15);
  oldCopies.discard(draft);
  expect(deleted).toEqual(['old.jpeg', 'encoded.mp4', 'album-1-1.jpg']);
});

it('finds a draft’s pictures where an iPhone has moved them', async () => {
  const cache = (id: string): string => `file:///var/mobile/Containers/Data/Application/${id}/Library/Caches/`;
  vi.doMock('expo-file-system', () => ({ Paths: { cache: { uri: cache('NEW') } } }));
  const { oldCopies } = (await import(`${phones}?moved`)) as { oldCopies: OldCopies };
  const draft = (id: string): string =>
    JSON.stringify([`${cache(id)}ImagePicker/1.jpg`, 'https://a.cn/Library/Caches/2.jpg']);
  expect(oldCopies.withNewPlaces(draft('OLD'))).toBe(draft('NEW'));
});
