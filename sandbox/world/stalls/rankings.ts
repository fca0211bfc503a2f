/*
 * Builds the rankings of stalls for each site: one of all its stalls, one of its young ones and up
 * to eight for its commonest goods categories. They are made together on first use and then kept
 * for the world, so a stall added later is on none of them. The lookups below only search that
 * list, relying on the numbering of the boards.
 */
import type { GoodsCategory } from '../goods/categories';
import { sites } from '../sites';
import { allStalls, type Stall } from './stalls';
import { area, type World } from '../World';

type BoardKind = 'total' | 'new' | 'category';

/** One ranking of a site's stalls. */
export interface Board {
  id: number;
  kind: BoardKind;
  title: string;
  category?: GoodsCategory;
  places: { stall: Stall; score: number; uploads: number }[];
}

/** How many places a board shows, and how many days count. */
export const PLACES = 60;
export const DAYS = 30;

const CATEGORY_BOARDS = 8;
const NEW_DAYS = 800;

const ranked = (world: World, board: number, stalls: Stall[]): Board['places'] =>
  stalls
    .map((stall) => {
      const throws = world.dice.row('rank', board, stall.sid);
      // 1000 pieces sold at level 2 give 50 + 120, to which a chance of 0.5 adds 150, making 320.
      const score = stall.sold / 20 + stall.vipLevel * 60 + throws.chance() * 300;
      return { stall, score: Math.round(score * 10) / 10, uploads: throws.between(20, 900) };
    })
    .toSorted((one, other) => other.score - one.score)
    .slice(0, PLACES);

/** The goods categories that most of a site's stalls sell. */
const commonCategories = (stalls: Stall[]): GoodsCategory[] => {
  const counts = new Map<GoodsCategory, number>();
  for (const category of stalls.flatMap(({ mainCategories }) => mainCategories)) {
    counts.set(category, (counts.get(category) ?? 0) + 1);
  }
  // The sort is stable, so categories with equal counts stay in the order in which the stalls
  // first named them.
  return [...counts].toSorted(([, one], [, other]) => other - one).map(([category]) => category);
};

const boards = area((world) => {
  const now = world.clock.now();
  return sites.flatMap(({ zdid }): Board[] => {
    const stalls = allStalls(world).filter((stall) => stall.zdid === zdid);
    // Site 42 gets 4201, 4202 and 4210 to 4217, so a board's number divided by 100 gives back its
    // site.
    const first = zdid * 100;
    const young = stalls.filter(({ created }) => created > now - NEW_DAYS * 86400);
    return [
      { id: first + 1, kind: 'total', title: '排行总榜', places: ranked(world, first + 1, stalls) },
      { id: first + 2, kind: 'new', title: '档口新榜', places: ranked(world, first + 2, young) },
      ...commonCategories(stalls)
        .slice(0, CATEGORY_BOARDS)
        .map((category, index): Board => {
          const id = first + 10 + index;
          const sellers = stalls.filter(({ mainCategories }) => mainCategories.includes(category));
          return { id, kind: 'category', title: category.name, category, places: ranked(world, id, sellers) };
        }),
    ];
  });
});

/**
 * Compares as text, so a number from a URL works too, and undefined finds nothing.
 */
export const findBoard = (world: World, id: number | string | undefined): Board | undefined =>
  boards(world).find((board) => String(board.id) === String(id));

export const boardsOf = (world: World, zdid: number | string | undefined, kind: BoardKind): Board[] =>
  boards(world).filter((board) => board.kind === kind && Math.floor(board.id / 100) === Number(zdid));

/**
 * Counts from 1; 0 means that there is no board or the stall isn't on it. Stalls are compared by
 * identity, so pass the world's own object, not a copy.
 */
export const placeOn = (board: Board | undefined, stall: Stall): number =>
  (board?.places.findIndex((place) => place.stall === stall) ?? -1) + 1;
