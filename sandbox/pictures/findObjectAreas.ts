import { findForeground } from './appearance';
import type { Area, Pixels } from './pixels';

/** The least share of the picture that an object fills. */
const MIN_SHARE = 0.03;
const MAX_OBJECTS = 4;

interface DetectedObject {
  size: number;
  area: Area;
}

/** The areas of the objects in a picture in pixels, the largest first. */
export const findObjectAreas = (pixels: Pixels): Area[] => {
  const { width, height, scale } = pixels;
  const isThing = findForeground(pixels);
  const own = (place: number): number => Math.round(place * scale);
  const seen = new Set<number>();

  const floodFill = (start: number): DetectedObject => {
    const open = [start];
    let [x1, y1, x2, y2, size] = [width, height, 0, 0, 0];
    for (let place = open.pop(); place !== undefined; place = open.pop()) {
      const [x, y] = [place % width, Math.floor(place / width)];
      if (seen.has(place) || !isThing(x, y)) continue;
      seen.add(place);
      size += 1;
      [x1, y1, x2, y2] = [Math.min(x1, x), Math.min(y1, y), Math.max(x2, x + 1), Math.max(y2, y + 1)];
      if (x > 0) open.push(place - 1);
      if (x < width - 1) open.push(place + 1);
      if (y > 0) open.push(place - width);
      if (y < height - 1) open.push(place + width);
    }
    return { size, area: [x1, y1, x2, y2] };
  };

  return Array.from({ length: width * height }, (_, index) => index)
    .map(floodFill)
    .filter(({ size }) => size > width * height * MIN_SHARE)
    .toSorted((one, other) => other.size - one.size)
    .slice(0, MAX_OBJECTS)
    .map(({ area: [x1, y1, x2, y2] }) => [own(x1), own(y1), own(x2), own(y2)]);
};
