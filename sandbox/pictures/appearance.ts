import type { Area, Pixels, Rgb } from './pixels';

/**
 * The appearance of an object in a picture: a small grid of cells, each with its colour and how much of it the object
 * fills.
 */
export type Appearance = readonly Cell[];

interface Cell {
  /** From 0 to 1. */
  fill: number;
  colour: Rgb;
}

const GRID = 8;
/** Colours with at least this distance from the background belong to an object. */
const FAR = 36;
/** Objects that fill less of an area than this are ignored. */
const SPECK = 0.02;

/** Lightness counts less than hue: a photo has light and shadow. */
const toHue = ([red, green, blue]: Rgb): Rgb => {
  const light = (red + green + blue) / 3;
  return [light * 0.6, (red - green) * 1.2, ((red + green) / 2 - blue) * 1.2];
};

export const distance = (one: Rgb, other: Rgb): number =>
  Math.hypot(one[0] - other[0], one[1] - other[1], one[2] - other[2]);

const mean = (colours: readonly Rgb[]): Rgb => {
  const sum = (channel: 0 | 1 | 2): number => colours.reduce((total, colour) => total + colour[channel], 0);
  return [sum(0) / colours.length, sum(1) / colours.length, sum(2) / colours.length];
};

/** Interpolates the background's colour between the picture's corners. */
const groundOf = ({ width, height, at }: Pixels): ((x: number, y: number) => Rgb) => {
  const [right, bottom] = [width - 1, height - 1];
  const corners = [at(0, 0), at(right, 0), at(0, bottom), at(right, bottom)] as const;
  return (x, y) => {
    const [across, down] = [x / right, y / bottom];
    const shares = [(1 - across) * (1 - down), across * (1 - down), (1 - across) * down, across * down];
    const mix = (channel: 0 | 1 | 2): number =>
      corners.reduce((sum, corner, place) => sum + corner[channel] * (shares[place] ?? 0), 0);
    return [mix(0), mix(1), mix(2)];
  };
};

/** Tells for each point whether it belongs to an object or to the background. */
export const findForeground = (pixels: Pixels): ((x: number, y: number) => boolean) => {
  const ground = groundOf(pixels);
  const isThing = Array.from({ length: pixels.height }, (_row, y) =>
    Array.from({ length: pixels.width }, (_column, x) => distance(pixels.at(x, y), ground(x, y)) > FAR),
  );
  return (x, y) => isThing[y]?.[x] ?? false;
};

/** The bounding box of the objects in an area; the area itself if there are none. */
const boundsOf = (isThing: (x: number, y: number) => boolean, area: Area): Area => {
  const [x1, y1, x2, y2] = area;
  let [left, top, right, bottom, count] = [x2, y2, x1, y1, 0];
  for (let y = y1; y < y2; y += 1) {
    for (let x = x1; x < x2; x += 1) {
      if (!isThing(x, y)) continue;
      count += 1;
      [left, top, right, bottom] = [
        Math.min(left, x),
        Math.min(top, y),
        Math.max(right, x + 1),
        Math.max(bottom, y + 1),
      ];
    }
  }
  return count > (x2 - x1) * (y2 - y1) * SPECK ? [left, top, right, bottom] : area;
};

/** The appearance of the objects in one area of a picture. */
export const appearanceOf = (pixels: Pixels, area: Area = [0, 0, pixels.width, pixels.height]): Appearance => {
  const isThing = findForeground(pixels);
  const [x1, y1, x2, y2] = boundsOf(isThing, area);
  // A square, so that tall and wide objects keep their proportions.
  const side = Math.max(x2 - x1, y2 - y1);
  const [left, top] = [(x1 + x2 - side) / 2, (y1 + y2 - side) / 2];
  return Array.from({ length: GRID * GRID }, (_, index) => {
    const from = [left + ((index % GRID) * side) / GRID, top + (Math.floor(index / GRID) * side) / GRID] as const;
    const step = Math.max(side / GRID / 3, 0.25);
    const found: Rgb[] = [];
    let looked = 0;
    for (let y = from[1] + step / 2; y < from[1] + side / GRID; y += step) {
      for (let x = from[0] + step / 2; x < from[0] + side / GRID; x += step) {
        looked += 1;
        const [column, row] = [Math.floor(x), Math.floor(y)];
        const isInside = column >= x1 && column < x2 && row >= y1 && row < y2;
        if (isInside && isThing(column, row)) found.push(toHue(pixels.at(column, row)));
      }
    }
    return { fill: found.length / Math.max(looked, 1), colour: found.length > 0 ? mean(found) : [0, 0, 0] };
  });
};

/** From 0 to 1: how much two things look alike, by their shape and by the colours in the same places. */
export const similarity = (one: Appearance, other: Appearance): number => {
  let [shape, colour, shared] = [0, 0, 0];
  for (const [place, cell] of one.entries()) {
    const twin = other[place] ?? cell;
    const both = Math.min(cell.fill, twin.fill);
    shape += Math.abs(cell.fill - twin.fill);
    colour += both * distance(cell.colour, twin.colour);
    shared += both;
  }
  const differs = shape / one.length / 0.5 + colour / Math.max(shared, 1) / 60;
  return Math.exp(-differs);
};
