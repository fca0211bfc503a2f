import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { detailFor, weave } from './weaves';

const folder = join(process.cwd(), 'sandbox/pictures/garments');

/** The drawn garments by name: "tee-basic", "coat-wool" … */
export const garmentNames: readonly string[] = readdirSync(folder)
  .filter((file) => file.endsWith('.svg'))
  .map((file) => file.replace('.svg', ''))
  .toSorted();

const font = { loadSystemFonts: false };
const sources = new Map<string, string>();

const sourceOf = (name: string): string => {
  const source = sources.get(name) ?? readFileSync(join(folder, `${name}.svg`), 'utf8');
  sources.set(name, source);
  return source;
};

interface Make {
  cloth?: string;
  /** Which of its designs: see `weave`. */
  design?: number;
}

/**
 * A garment as the content of another drawing, 400 × 400, in the cloth given. `tag` keeps the ids of two garments in one
 * drawing apart.
 */
export const garment = (name: string, tag: string, { cloth, design = 0 }: Make = {}): string => {
  const source = sourceOf(name);
  const [, ownCloth = '#fff', ownDetail = '#000'] = /--c1:(#\w+);--c2:(#\w+)/.exec(source) ?? [];
  const detail = detailFor(name, ownDetail, design, cloth);
  const { defs, fill } = weave(name, design, cloth ?? ownCloth, `${tag}-weave`);
  const drawing = source
    .replace(/^<svg[^>]*>|<\/svg>\s*$/g, '')
    .replaceAll(/id="|url\(#|href="#/g, (start) => `${start}${tag}`)
    .replaceAll('var(--c1)', fill)
    .replaceAll('var(--c2)', detail);
  return defs + drawing;
};

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

const boxes = new Map<string, Box>();

/** Where a garment lies in its drawing. */
export const boxOf = (name: string): Box => {
  const known = boxes.get(name);
  if (known) return known;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400">${garment(name, 'box')}</svg>`;
  const { x, y, width, height } = new Resvg(svg, { font }).getBBox() as Box;
  const box = { x, y, width, height };
  boxes.set(name, box);
  return box;
};

const SOFT_EDGE = 22;
const silhouettes = new Map<string, string>();

/**
 * The shadow of a garment, at the garment's position. Blurring is as slow as drawing the garment, so it is done once
 * and at a small size: enlarging it adds to the blur.
 */
export const silhouetteOf = (name: string): string => {
  const known = silhouettes.get(name);
  if (known) return known;
  const { x, y, width, height } = boxOf(name);
  const [left, top] = [x - SOFT_EDGE, y - SOFT_EDGE].map(Math.round) as [number, number];
  const [across, down] = [width + 2 * SOFT_EDGE, height + 2 * SOFT_EDGE].map(Math.round) as [number, number];
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${left} ${top} ${across} ${down}">` +
    `<filter id="soft"><feColorMatrix values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 .36 0"/><feGaussianBlur stdDeviation="8"/></filter>` +
    `<g filter="url(#soft)">${garment(name, 'box')}</g></svg>`;
  const picture = new Resvg(svg, { fitTo: { mode: 'width', value: Math.round(across / 8) }, font }).render().asPng();
  const image =
    `<image x="${left}" y="${top}" width="${across}" height="${down}" preserveAspectRatio="none" ` +
    `href="data:image/png;base64,${Buffer.from(picture).toString('base64')}"/>`;
  silhouettes.set(name, image);
  return image;
};
