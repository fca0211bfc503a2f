import { Resvg } from '@resvg/resvg-js';
import { garment } from '../../sandbox/pictures/garments';
import { clothColours } from '../../sandbox/pictures/cloths';

type Shown = readonly [name: string, colour: keyof typeof clothColours];

/** Pixels that each garment takes, in either direction. */
export const ROOM = 400;

/** A photo of some garments side by side, as PNG. */
export const photoOf = (...garments: readonly Shown[]): Uint8Array => {
  const width = ROOM * garments.length;
  const drawn = garments.map(
    ([name, colour], index) =>
      `<g transform="translate(${index * ROOM})">${garment(name, `g${index}`, { cloth: clothColours[colour] })}</g>`,
  );
  const ground = `<path d="M0 0H${width}V${ROOM}H0Z" fill="#f4f4f2"/>`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${ROOM}">${ground}${drawn.join('')}</svg>`;
  return new Resvg(svg, { font: { loadSystemFonts: false } }).render().asPng();
};
