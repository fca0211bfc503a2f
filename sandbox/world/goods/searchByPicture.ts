import { similarity, appearanceOf, type Appearance } from '../../pictures/appearance';
import { drawPixels, readPixels, type Area, type Pixels } from '../../pictures/pixels';
import { findObjectAreas } from '../../pictures/findObjectAreas';
import { goodsScene, SCENE_SIZE } from '../../pictures/goodsScene';
import type { Goods } from './goods';

/** A picture, and the part of it that is searched. */
export interface SearchedPicture {
  look: Appearance;
  /** In pixels of the picture. */
  regions: readonly Area[];
}

export interface FoundGoods {
  goods: Goods;
  /** From 0 to 1. */
  score: number;
}

const toOwnPixels = ({ width, height, scale }: Pixels, [x1, y1, x2, y2]: Area): Area => [
  Math.max(0, Math.round(x1 / scale)),
  Math.max(0, Math.round(y1 / scale)),
  Math.min(width, Math.round(x2 / scale)),
  Math.min(height, Math.round(y2 / scale)),
];

/** Analyses an area, by default the largest object. Undefined if the file is no picture. */
export const lookAt = (file: Uint8Array, type: string, area?: Area): SearchedPicture | undefined => {
  const pixels = readPixels(file, type);
  if (!pixels) return undefined;
  const regions = findObjectAreas(pixels);
  const searched = area ?? regions[0];
  return { look: appearanceOf(pixels, searched && toOwnPixels(pixels, searched)), regions };
};

const looks = new Map<string, Appearance>();

/** Goods with the same drawing and colour look the same, so each combination is analysed once, on first use. */
export const lookOfGoods = ({ garment, colours: [colour = ''] }: Goods): Appearance => {
  const name = `${garment}/${colour}`;
  const look = looks.get(name) ?? appearanceOf(drawPixels(goodsScene(garment, colour, 0, true), SCENE_SIZE));
  looks.set(name, look);
  return look;
};

/**
 * Relative to the best score, because a search by picture always finds the most similar goods, however similar they
 * are.
 */
const ALIKE = 0.8;
const SAME = 0.93;

/** The similarity of goods to a picture; goods that look the same are compared once. */
const comparing = ({ look }: SearchedPicture): ((goods: Goods) => number) => {
  const scores = new Map<Appearance, number>();
  return (goods) => {
    const own = lookOfGoods(goods);
    const score = scores.get(own) ?? similarity(look, own);
    scores.set(own, score);
    return score;
  };
};

/**
 * Filters goods by their similarity to a picture, relative to the best match in `all`. `isExact`: only the same kind of
 * garment.
 */
export const likePicture = (
  goods: readonly Goods[],
  all: readonly Goods[],
  picture: SearchedPicture,
  isExact: boolean,
): FoundGoods[] => {
  const scoreOf = comparing(picture);
  const best = all.reduce((highest, one) => Math.max(highest, scoreOf(one)), 0);
  return goods
    .map((one) => ({ goods: one, score: scoreOf(one) }))
    .filter(({ score }) => score >= best * (isExact ? SAME : ALIKE));
};
