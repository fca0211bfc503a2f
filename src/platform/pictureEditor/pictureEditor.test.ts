import { afterAll, expect, it, vi } from 'vitest';
import * as files from '../photos/sizeOf';
import { editPicture } from '.';

afterAll(() => {
  vi.doUnmock('expo-image-manipulator');
});

it.each([
  [4, true],
  [3, false],
])('a picture of 4 bytes of which %d fit on the phone is good: %s', async (written, isGood) => {
  const file = { uri: 'blob:new', width: 1, height: 1, base64: btoa('jpeg') };
  const renderAsync = async () => ({ saveAsync: async () => file });
  vi.doMock('expo-image-manipulator', () => ({
    ImageManipulator: { manipulate: () => ({ renderAsync }) },
    SaveFormat: {},
  }));
  vi.spyOn(files, 'sizeOf').mockReturnValue(written);
  expect(await editPicture('a.jpg', {}).then(Boolean, () => false)).toBe(isGood);
});
