import { PixelRatio } from 'react-native';
import { settings } from '@/framework/config/settings';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';

export const validSquareSize = [400, 220, 50, 60, 80, 100, 120, 160, 200, 240, 320, 360, 480, 240, 240, 600];

const LARGEST = 600;

/** On mobile data a smaller thumbnail is loaded. */
const MOBILE_SHARE = 2 / 3;

const escape = (text: string): string => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

export const marketplaceHost = settings.marketplaceImageHost;
const hostFamilies = [escape(marketplaceHost)];
if (settings.numberedImageHost) hostFamilies.push(`img\\d+${escape(settings.numberedImageHost)}`);

/** PNG and GIF pictures have no thumbnails. */
export const invalidSuffix = /.png|.gif$/i;
export const suffixReg = /_\d{2,3}x\d{2,3}.jpg$/i;
export const sourceReg = new RegExp(`//.*(?:${hostFamilies.join('|')})[^/]*/`);

export const hasSuffix = (uri: string): boolean => suffixReg.test(uri);

/** The smallest value that is larger than the size. */
export const getClosestValue = (size: number, list: readonly number[]): number =>
  Math.min(...list.filter((value) => value > size));

export const getSquareSize = (size: number): number => {
  if (validSquareSize.includes(size)) return size;
  return size >= LARGEST ? LARGEST : getClosestValue(size, validSquareSize);
};

/** The number of pixels that fills a length on the screen. */
export const getFullPixels = (length: number): number => PixelRatio.getPixelSizeForLayoutSize(length);

/** The number of pixels that a picture is loaded with for a length on the screen. */
export const getPixels = (length: number): number =>
  getFullPixels(length) * (Store.get(STATEKEYS.IS_WIFI_NETWORK) === true ? 1 : MOBILE_SHARE);

/** The thumbnail size for a square box; the sizes of other boxes are returned unchanged. */
export const mapImageSize = (width: number, height = width): number | { width: number; height: number } =>
  height === width ? getSquareSize(getPixels(width)) : { width, height };

/** The address of a square thumbnail, if the picture's host provides them. */
export const getUriWithSuffix = (uri: string, size: number, webp = false): string => {
  if (invalidSuffix.test(uri) || !sourceReg.test(uri)) return uri;
  const suffix = `_${size}x${size}.jpg${webp && uri.includes(marketplaceHost) ? '_.webp' : ''}`;
  return hasSuffix(uri) ? uri.replace(suffixReg, suffix) : uri + suffix;
};
