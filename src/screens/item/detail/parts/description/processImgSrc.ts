import { normalizeUrl } from '@/platform/http/normalizeUrl';
import { mapImageSize, marketplaceHost } from '@/components/image/ImageSize';
import * as Theme from '@/components/theme/Theme';
import { getSquareSize } from './getSquareSize';

const sources = /(\bsrc\s*=\s*)("[^"]*"|'[^']*'|[^\s"'>]+)/gi;

/**
 * The stall's HTML with pictures as wide as the screen needs them. The script in the web view recognises thumbnails by
 * the suffix that is added here.
 */
export const processImgSrc = (html: string): string => {
  if (!html) return html;
  const suffix = `_${getSquareSize(mapImageSize(Theme.SCREEN_WIDTH) as number)}x10000q90.jpg`;
  return html
    .replace(sources, (_all, name: string, value: string) => {
      const address = normalizeUrl(value.replace(/^["']|["']$/g, '').trim());
      return `${name}"${address.includes(marketplaceHost) ? address + suffix : address}"`;
    })
    .replace(/<img\b/gi, '<img loading="lazy"');
};
