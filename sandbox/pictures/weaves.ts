import { isPale } from './cloths';

/** What is woven or printed into a cloth, as a tile of a pattern. */
const tiles: Record<string, { size: number; drawing: string }> = {
  check: {
    size: 44,
    drawing:
      '<path d="M0 11H44M11 0V44" stroke="#000" stroke-opacity=".2" stroke-width="9"/><path d="M0 33H44M33 0V44" stroke="#fff" stroke-opacity=".5" stroke-width="2.5"/>',
  },
  windowpane: {
    size: 38,
    drawing: '<path d="M0 19H38M19 0V38" stroke="#fff" stroke-opacity=".55" stroke-width="2"/>',
  },
  herringbone: {
    size: 16,
    drawing:
      '<path d="M0 0L8 8L16 0M0 8L8 16L16 8" fill="none" stroke="#000" stroke-opacity=".16" stroke-width="2.6"/>',
  },
  pinstripe: { size: 15, drawing: '<path d="M7 0V15" stroke="#fff" stroke-opacity=".55" stroke-width="1.5"/>' },
  stripes: { size: 26, drawing: '<path d="M0 8H26" stroke="#fff" stroke-opacity=".7" stroke-width="8"/>' },
  dots: {
    size: 30,
    drawing: '<g fill="#fff" fill-opacity=".85"><circle cx="8" cy="8" r="3.4"/><circle cx="23" cy="23" r="3.4"/></g>',
  },
  flowers: {
    size: 56,
    drawing:
      '<g fill="#fff" fill-opacity=".9"><path d="M14 6a5 5 0 0 1 5 8a5 5 0 0 1-5 8a5 5 0 0 1-5-8a5 5 0 0 1 5-8z"/><path d="M6 14a5 5 0 0 1 8-5a5 5 0 0 1 8 5a5 5 0 0 1-8 5a5 5 0 0 1-8-5z"/><path d="M42 34a4 4 0 0 1 4 7a4 4 0 0 1-4 7a4 4 0 0 1-4-7a4 4 0 0 1 4-7z"/><path d="M35 41a4 4 0 0 1 7-4a4 4 0 0 1 7 4a4 4 0 0 1-7 4a4 4 0 0 1-7-4z"/></g>' +
      '<g fill="#e8b84a"><circle cx="14" cy="14" r="2.6"/><circle cx="42" cy="41" r="2.2"/></g>',
  },
};

const coat = ['', 'check', 'herringbone', 'windowpane'];
const suit = ['', 'check', 'pinstripe', 'windowpane'];
const light = ['', 'dots', 'flowers', ''];
const jersey = ['', 'stripes', '', ''];

/** The cloths that a garment comes in, "" for a plain one. What has a pattern of its own has no other. */
const weavesOf: Record<string, string[]> = {
  'coat-wool': coat,
  'coat-wrap': coat,
  'coat-duffle': coat,
  'coat-round': coat,
  'coat-trench': ['', 'check', '', 'windowpane'],
  blazer: suit,
  'trousers-suit': suit,
  'skirt-pleated': ['', 'check', '', 'windowpane'],
  shorts: suit,
  'dress-slip': light,
  'blouse-bow': light,
  cami: light,
  'dress-tank': jersey,
  'tee-basic': jersey,
  turtleneck: jersey,
  sweatshirt: jersey,
  'shirt-oxford': ['', 'pinstripe', '', 'windowpane'],
  'bag-shoulder': ['', 'check', '', ''],
  throw: ['', 'check', '', 'herringbone'],
};

/** How many designs there are of each garment. */
export const DESIGNS = 4;

/** The cloth of one design: a definition, and what to fill a shape with. */
export const weave = (garment: string, design: number, cloth: string, id: string): { defs: string; fill: string } => {
  const tile = tiles[weavesOf[garment]?.[design % DESIGNS] ?? ''];
  if (!tile) return { defs: '', fill: cloth };
  const { size, drawing } = tile;
  // A white pattern would be invisible on a pale cloth.
  const shown = isPale(cloth) ? drawing.replaceAll('#fff', '#6d7482') : drawing;
  return {
    defs: `<pattern id="${id}" width="${size}" height="${size}" patternUnits="userSpaceOnUse"><path d="M0 0H${size}V${size}H0Z" fill="${cloth}"/>${shown}</pattern>`,
    fill: `url(#${id})`,
  };
};

const details = ['#f4ede2', '#2c2f36', '#c39a62'];

const isApart = (one: string, other: string): boolean =>
  [1, 3, 5].some((at) => Math.abs(Number(`0x${one.slice(at, at + 2)}`) - Number(`0x${other.slice(at, at + 2)}`)) > 70);

/** The colour of collars, buttons, bows and prints: each design has its own, and all can be seen on the cloth. */
export const detailFor = (garment: string, own: string, design: number, cloth = ''): string => {
  // Its branches are green.
  if (!cloth || garment === 'vase') return own;
  const choices = [own, ...details];
  const first = design % choices.length;
  return [...choices.slice(first), ...choices].find((detail) => isApart(detail, cloth)) ?? own;
};
