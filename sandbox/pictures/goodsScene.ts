import { coloursFor } from '../world/goods/colours';
import { createDice } from '../world/dice';
import { backdropNames, backdrops, groundFor, GROUNDS } from './backdrops';
import { clothOf, isPale } from './cloths';
import { boxOf, garment, silhouetteOf } from './garments';

const dice = createDice(7);

/** The side length of a goods picture. */
export const SCENE_SIZE = 600;

const WIDTH = SCENE_SIZE * 0.78;
const HEIGHT = SCENE_SIZE * 0.9;
/** The top of clothes that hang on a rail, close to the upper edge. */
const RAIL_TOP = 14;
const RAIL_HEIGHT = SCENE_SIZE * 0.94;

/** The parts of a goods picture's number: the design, the backdrop, and the picture's index within the goods. */
interface Shot {
  design: number;
  place: number;
  turn: number;
}

/** Where goods are photographed. */
export const PLACES = backdropNames.length;

/** The number of a goods' first picture; those that follow are its next ones. */
export const pictureNumber = (design: number, place: number): number => design * 100 + place * 10;

const shotOf = (number: number): Shot => ({
  design: Math.floor(number / 100),
  place: Math.floor(number / 10) % 10,
  turn: number % 10,
});

/** The y position of the hook in drawings that already have a hanger. */
const ownHooks: Record<string, number> = { 'coat-wool': 38, blazer: 38, 'shirt-oxford': 42 };

/** Other clothes that hang: their necks hide the rest of the hanger. */
const isHungUp = (name: string): boolean =>
  /^(coat-(trench|wrap|round)|jacket|tweed|cardigan|knit-(cable|vest)|dress-(floral|shirt)|shirt-plaid|blouse|tee|polo|sweatshirt)/.test(
    name,
  );

const HOOK = 38;
const hook =
  '<path d="M200 84V54c0-7 11-7 11-16a11 11 0 0 0-22-1" fill="none" stroke="#9a9a98" stroke-width="3.4" stroke-linecap="round"/>';

/** The rail runs through the hook's bow, whose upper half lies over it. */
const rail = (y: number): string =>
  `<path d="M0 ${y}H600" stroke="#a9a7a3" stroke-width="7"/><path d="M0 ${y - 2}H600" stroke="#fff" stroke-opacity=".5" stroke-width="1.5"/>`;

const shadowOf = (name: string): string => `<g transform="translate(4 8)">${silhouetteOf(name)}</g>`;

/** Blurred neighbours on both sides, cut off by the picture's edges. */
const neighbours = (top: number): string =>
  [-330, 330]
    .map((x) => `<g opacity=".6" transform="translate(${x} ${top}) scale(1.5)">${silhouetteOf('coat-trench')}</g>`)
    .join('');

const isNarrow = (name: string): boolean => boxOf(name).width < boxOf(name).height * 0.62;

/** A second piece in another colour, half behind the first: what is narrow fills the picture too. */
const twinColour = (name: string, colour: string): string | undefined => {
  const others = coloursFor(name).filter((other) => other !== colour);
  return clothOf(dice.pick(others, 'twin', name, colour));
};

/**
 * One goods picture, 600 × 600. The same name, colour and number always draw the same picture. `isBare` draws a single
 * piece before a plain wall, which the search by picture uses.
 */
export const goodsScene = (name: string, colour: string, number: number, isBare = false): string => {
  const { design, place, turn } = shotOf(number);
  const isDetail = turn === 2 || turn === 3;
  const cloth = clothOf(colour);
  const backdrop = backdropNames[(place + turn * 3) % PLACES] ?? 'studio';
  const ground = groundFor(isPale(cloth), dice.between(0, GROUNDS - 1, name, colour, number));
  const hookAt = ownHooks[name] ?? (isHungUp(name) && backdrop === 'shop' ? HOOK : undefined);
  const isOnRail = hookAt !== undefined && !isDetail;
  const hasTwin = !isOnRail && !isDetail && isNarrow(name) && place % 2 === 1;

  const box = boxOf(name);
  const top = isOnRail ? Math.min(box.y, hookAt - 13) : box.y;
  const height = box.y + box.height - top;
  const across = box.width * (hasTwin ? 1.62 : 1);
  const scale = Math.min(WIDTH / across, (isOnRail ? RAIL_HEIGHT : HEIGHT) / height) * (isDetail ? 1.7 : 1);
  const left = SCENE_SIZE / 2 - (box.x + across / 2) * scale;
  const up = (): number => {
    if (isOnRail) return RAIL_TOP - top * scale;
    const middle = isDetail ? box.height * (turn === 2 ? 0.34 : 0.68) : height / 2;
    return SCENE_SIZE / 2 - (box.y + middle) * scale;
  };
  const lean = isOnRail || hasTwin || isBare ? 0 : dice.between(-4, 4, 'lean', name, colour, number);

  const railAt = up() + ((hookAt ?? 0) - 7) * scale;
  const shop = isOnRail ? (backdrop === 'shop' ? neighbours(railAt - 30) : '') + rail(railAt) : '';
  const twin = hasTwin
    ? `<g transform="translate(${box.width * 0.62} 0)">${shadowOf(name)}${garment(name, 'b', { cloth: twinColour(name, colour), design })}</g>`
    : '';
  const own = (ownHooks[name] ? '' : isOnRail ? hook : '') + garment(name, 'a', { cloth, design: isBare ? 0 : design });
  const at = `<g transform="rotate(${lean} 300 300) translate(${left} ${up()}) scale(${scale})">`;
  if (isBare) {
    const wall = isPale(cloth) ? '#8a94a3' : '#f4f4f2';
    return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 600"><path d="M0 0H600V600H0Z" fill="${wall}"/>${at}${own}</g></svg>`;
  }
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 600"><defs><linearGradient id="dusk" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".3"/><stop offset="1" stop-opacity=".07"/></linearGradient></defs>` +
    `<path d="M0 0H600V600H0Z" fill="${ground}"/>${backdrops[backdrop]}<path d="M0 0H600V600H0Z" fill="url(#dusk)"/>${shop}` +
    `${at}${twin}${shadowOf(name)}${own}</g></svg>`
  );
};

/** The garment alone, for cells that have a ground of their own. */
export const cutoutScene = (name: string, colour: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400">${garment(name, 'a', { cloth: clothOf(colour) })}</svg>`;
