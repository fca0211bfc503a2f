import { beforeEach, describe, expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { TopView } from '@/components/overlay/TopView';
import { Toast } from '@/components/overlay/Toast';
import { Navigator } from '@/framework/navigation/Navigator';
import * as photos from '@/platform/photos';
import * as pictureEditor from '@/platform/pictureEditor';
import * as ImageUtils from './ImageUtils';

const sandbox = startSandbox();

const base64 = (...bytes: number[]): string => btoa(String.fromCharCode(...bytes));
const PNG = base64(0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a, 0, 0, 0, 13);
const JPEG = base64(0xff, 0xd8, 0xff, 0xe0, 0, 16);
const SOUND = btoa('RIFF....WAVEfmt ');

it.each([
  [PNG, 'photo.jpg', 'image/png'],
  [PNG.replace(/^(..)/, '$1\n '), undefined, 'image/png'],
  [btoa('RIFF....WEBPVP8 '), undefined, 'image/webp'],
  [SOUND, 'a.webp', 'image/webp'],
  [SOUND, undefined, undefined],
  [undefined, 'https://example.com/A.HEIF?x=1.png', 'image/heic'],
  [undefined, 'data:image/png;base64,', undefined],
  ['/', undefined, undefined],
])('tells the type of %j at %j', (data, uri, mime) => expect(ImageUtils.detectImageMime(data, uri)).toBe(mime));

it('packs a picture into an address and out of it', () => {
  expect(ImageUtils.toDataUri('AAAA')).toBe('data:image/jpeg;base64,AAAA');
  expect(ImageUtils.parseBase64FromDataUri(ImageUtils.toDataUri(PNG))).toBe(PNG);
  expect(ImageUtils.parseBase64FromDataUri('data:text/plain,AAAA')).toBeUndefined();
});

it('finds the box in the middle, and boxes among parts', () => {
  expect(ImageUtils.getBoxByPercentage(0.8, 375, 200)).toEqual([37.5, 0, 337.5, 200]);
  expect(ImageUtils.getBoxByPercentage(0.5, 400, 400)).toEqual([100, 100, 300, 300]);
  const parts = [{ type: 'FULL_IMAGE' as const }, { box: [1, 2, 3, 4] as const }, { box: [1, 2, 3, 4] as const }];
  expect(ImageUtils.checkImageFragmentMatch(parts as never, [1, 2, 3, 4])).toBe(2);
  expect(ImageUtils.checkImageFragmentMatch(parts as never, undefined)).toBe(-1);
  const layout = { centerBlock: { width: 50.2, height: 20 }, leftBlock: { width: 10 }, topBlock: { height: 5 } };
  expect(ImageUtils.parseImageAxis(layout, 'a.jpg', 2)).toEqual({
    size: { width: 100, height: 40 },
    axisLeftTop: { x: 20, y: 10 },
    axisRightBottom: { x: 120, y: 50 },
  });
  expect(ImageUtils.parseImageAxis(layout, '')).toBeUndefined();
});

describe('a picked picture', () => {
  const picked = {
    uri: 'file:///a.jpg',
    mimeType: 'image/jpeg',
    base64: JPEG,
    size: 1_500_000,
    width: 3000,
    height: 2000,
  };
  let fail: ReturnType<typeof vi.spyOn>;
  let edit: ReturnType<typeof vi.spyOn>;

  beforeEach(() => {
    fail = vi.spyOn(Toast, 'fail');
    vi.spyOn(photos, 'pickPicture').mockResolvedValue(picked);
    edit = vi.spyOn(pictureEditor, 'editPicture').mockImplementation(async (uri, { crop, resize }) => ({
      uri,
      base64: PNG,
      width: 0,
      height: 0,
      ...crop,
      ...resize,
    }));
  });

  it.each([
    [500_999, undefined],
    [501_000, { width: 2994, height: 1996 }],
    [1_500_000, { width: 1000, height: 666 }],
  ])('of %d bytes is searched for in a size that travels', async (size, resize) => {
    vi.mocked(photos.pickPicture).mockResolvedValue({ ...picked, size });
    const to = vi.spyOn(Navigator, 'to').mockReturnValue(undefined);
    await ImageUtils.openAlbum();
    expect(edit.mock.calls.map((call: unknown[]) => call[1])).toEqual(resize ? [{ resize, quality: 0.8 }] : []);
    const imageToShow = `data:image/${resize ? 'png' : 'jpeg'};base64,${resize ? PNG : JPEG}`;
    expect(to).toHaveBeenCalledWith('ROUTES_SEARCH_STU_RESULT', { type: 'all', imageToShow, img_url: picked.uri });
  });

  it('that can’t be made smaller opens nothing and says so', async () => {
    edit.mockRejectedValue(new Error('out of memory'));
    const to = vi.spyOn(Navigator, 'to').mockReturnValue(undefined);
    const onImage = vi.fn();
    await ImageUtils.openAlbum(onImage);
    expect([to.mock.calls, onImage.mock.calls]).toEqual([[], []]);
    expect(fail).toHaveBeenCalledWith('转换图片失败');
  });

  it('goes to the caller alone where no search is wanted', async () => {
    const onImage = vi.fn();
    const to = vi.spyOn(Navigator, 'to').mockReturnValue(undefined);
    await ImageUtils.openAlbum(onImage, { autoCompress: false, autoTosou: false });
    expect(onImage).toHaveBeenCalledWith(expect.objectContaining({ path: picked.uri, data: JPEG, size: picked.size }));
    expect(to).not.toHaveBeenCalled();
  });

  it('is stored with the platform, once', async () => {
    const onSelect = vi.fn();
    const stored = await ImageUtils.selectImage({ onSelect });
    expect(stored?.path).toMatch(/^http/);
    expect(onSelect).toHaveBeenCalledWith(stored);
    expect(await ImageUtils.selectImage({ images: [{ path: picked.uri }], onSelect })).toBeUndefined();
    expect(onSelect).toHaveBeenCalledTimes(1);
  });

  it('that could not be stored is told', async () => {
    sandbox.reset({ scenario: 'server-error' });
    expect(await ImageUtils.selectImage()).toBeUndefined();
    expect(fail).toHaveBeenLastCalledWith('上传图片失败，请重试');
  });

  it('is cut into its parts, with gaps where a part fails', async () => {
    edit.mockImplementation(async (_uri: string, { crop }: { crop: { x: number } }) => {
      if (crop.x === 9) throw new Error('outside the picture');
      return { uri: `part-${crop.x}` };
    });
    const before = TopView.elements;
    const boxes = [undefined, { type: 'FULL_IMAGE' as const }, { box: [9, 0, 10, 10] }, { box: [1, 0, 10, 10] }];
    expect(await ImageUtils.clipBoxsImage('a.jpg', boxes as never)).toEqual(['', '', '', 'part-1']);
    expect(TopView.elements).toEqual(before);
  });
});
