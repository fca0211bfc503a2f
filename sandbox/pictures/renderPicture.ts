import { Resvg } from '@resvg/resvg-js';
import { appletScene } from './appletScene';
import { cutoutScene, goodsScene } from './goodsScene';
import { bannerScene, markScene } from './scenes';
import { slotScene } from './slotScene';

const CACHE_SIZE = 600;
const cache = new Map<string, Uint8Array>();

/** "…/goods/tee-basic/白色/0.jpg_220x220.jpg": the size asked for stands after the picture's own name. */
const sizeOf = (path: string): [number, number] | undefined => {
  const [, width, height] = /_(\d+)x(\d+)(?:[a-z0-9]*)?\.(?:jpg|png|webp)(?:_\.webp)?$/i.exec(path) ?? [];
  return width ? [Number(width), Number(height)] : undefined;
};

const draw = (path: string): { svg: string; width: number } | undefined => {
  const [, , kind, name = '', colour = '', view = '0'] = path.split('/');
  const [width] = sizeOf(path) ?? [];
  if (kind === 'goods' || kind === 'bare') {
    const svg = goodsScene(name, colour, parseInt(view, 10), kind === 'bare');
    return { svg, width: Math.min(width ?? 600, 1200) };
  }
  if (kind === 'cutouts') return { svg: cutoutScene(name, colour), width: Math.min(width ?? 240, 600) };
  if (kind === 'applets') return { svg: appletScene(name, colour, view), width: 376 };
  if (kind === 'marks') return { svg: markScene(name, colour.slice(0, 6)), width: 144 };
  if (kind === 'slots') return { svg: slotScene(name.replace(/\.png.*/, '')), width: Math.min(width ?? 400, 1200) };
  if (kind !== 'banners') return undefined;
  const [ownWidth = 750, ownHeight = 400] = (/-(\d+)x(\d+)/.exec(name) ?? []).slice(1).map(Number);
  return { svg: bannerScene(name.replace(/\.jpg.*/, ''), ownWidth, ownHeight), width: width ?? ownWidth };
};

/** The picture behind an address as PNG, in the size that the address asks for. */
export const renderPicture = (path: string): Uint8Array | undefined => {
  const known = cache.get(path);
  if (known) return known;
  const drawing = draw(path);
  if (!drawing) return undefined;
  const picture = new Resvg(drawing.svg, {
    fitTo: { mode: 'width', value: drawing.width },
    font: { loadSystemFonts: /~|\/(marks|applets)\//.test(path) },
  })
    .render()
    .asPng();
  if (cache.size >= CACHE_SIZE) cache.delete(cache.keys().next().value as string);
  cache.set(path, picture);
  return picture;
};
