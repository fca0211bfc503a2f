import { PixelRatio } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { getSquareSize, getUriWithSuffix, mapImageSize } from './ImageSize';

const host = `//${location.host}/pictures`;

afterEach(() => vi.restoreAllMocks());

it.each([
  [50, 50],
  [130, 160],
  [599, 600],
  [700, 600],
])('takes a box of %i pixels to the thumbnail of %i', (size, expected) => {
  expect(getSquareSize(size)).toBe(expected);
});

it('requests smaller thumbnails without Wi-Fi', () => {
  new Store({ state: { globals: {} } });
  vi.spyOn(PixelRatio, 'getPixelSizeForLayoutSize').mockImplementation((size) => size * 3);
  expect(mapImageSize(100)).toBe(200);
  Store.update(STATEKEYS.IS_WIFI_NETWORK, true);
  expect(mapImageSize(100)).toBe(320);
  expect(mapImageSize(100, 50)).toEqual({ width: 100, height: 50 });
});

it.each([
  [`${host}/a.jpg`, `${host}/a.jpg_220x220.jpg`],
  [`${host}/a.jpg_400x400.jpg`, `${host}/a.jpg_220x220.jpg`],
  [`${host}/a.png`, `${host}/a.png`],
  ['//elsewhere.test/a.jpg', '//elsewhere.test/a.jpg'],
])('addresses the thumbnail of %s', (uri, expected) => {
  expect(getUriWithSuffix(uri, 220)).toBe(expected);
});
