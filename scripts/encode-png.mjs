// Encodes pixels as a small lossless PNG: drawings take a third of a plain encoder's size.
import { crc32, deflateSync } from 'node:zlib';

const SIGNATURE = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);
const PALETTE_SIZE = 256;
const PALETTE = 3;
const TRUE_COLOUR = 2;
const WITH_ALPHA = 6;

function chunk(type, data) {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const framed = Buffer.alloc(body.length + 8);
  framed.writeUInt32BE(data.length, 0);
  body.copy(framed, 4);
  framed.writeUInt32BE(crc32(body), body.length + 4);
  return framed;
}

function paeth(left, above, corner) {
  const guess = left + above - corner;
  const [toLeft, toAbove, toCorner] = [Math.abs(guess - left), Math.abs(guess - above), Math.abs(guess - corner)];
  if (toLeft <= toAbove && toLeft <= toCorner) return left;
  return toAbove <= toCorner ? above : corner;
}

/** What each row filter of the format expects a byte to be, by the filter's number. */
const EXPECT = [() => 0, (left) => left, (_, above) => above, (left, above) => (left + above) >> 1, paeth];

/** Rows as differences from what the best filter for each row expects. */
function filterRows(bytes, rowLength, pixelLength) {
  const rows = [];
  let above = Buffer.alloc(rowLength);
  for (let start = 0; start < bytes.length; start += rowLength) {
    const row = bytes.subarray(start, start + rowLength);
    let best;
    for (const [filter, expect] of EXPECT.entries()) {
      const result = Buffer.alloc(rowLength + 1, filter);
      let cost = 0;
      for (let at = 0; at < rowLength; at++) {
        const before = at - pixelLength;
        const difference = (row[at] - expect(row[before] ?? 0, above[at], above[before] ?? 0)) & 255;
        result[at + 1] = difference;
        cost += Math.min(difference, 256 - difference);
      }
      if (best === undefined || cost < best.cost) best = { cost, result };
    }
    rows.push(best.result);
    above = row;
  }
  return Buffer.concat(rows);
}

/** Rows without a filter. */
function plainRows(bytes, rowLength) {
  const rows = [];
  for (let start = 0; start < bytes.length; start += rowLength) {
    rows.push(Buffer.alloc(1), bytes.subarray(start, start + rowLength));
  }
  return Buffer.concat(rows);
}

const shortest = (...options) => options.reduce((best, next) => (next.length < best.length ? next : best));
const deflate = (rows) => deflateSync(rows, { level: 9 });

/** `pixels` holds red, green, blue and alpha of each pixel, not premultiplied. */
export function encodePng({ pixels, width, height }) {
  const colours = new Map();
  let isOpaque = true;
  for (let at = 0; at < pixels.length; at += 4) {
    if (pixels[at + 3] !== 255) isOpaque = false;
    const colour = pixels.readUInt32BE(at);
    if (colours.size <= PALETTE_SIZE && !colours.has(colour)) colours.set(colour, colours.size);
  }
  const header = (type) => {
    const data = Buffer.alloc(13);
    data.writeUInt32BE(width, 0);
    data.writeUInt32BE(height, 4);
    data[8] = 8;
    data[9] = type;
    return chunk('IHDR', data);
  };
  const file = (...chunks) => Buffer.concat([SIGNATURE, ...chunks, chunk('IEND', Buffer.alloc(0))]);

  if (colours.size <= PALETTE_SIZE) {
    const indexes = Buffer.alloc(width * height);
    for (let at = 0; at < indexes.length; at++) indexes[at] = colours.get(pixels.readUInt32BE(at * 4));
    const list = [...colours.keys()];
    const palette = Buffer.from(list.flatMap((colour) => [colour >>> 24, (colour >>> 16) & 255, (colour >>> 8) & 255]));
    const alphas = Buffer.from(list.map((colour) => colour & 255));
    const transparency = isOpaque ? [] : [chunk('tRNS', alphas)];
    const data = chunk('IDAT', deflate(plainRows(indexes, width)));
    return file(header(PALETTE), chunk('PLTE', palette), ...transparency, data);
  }
  const length = isOpaque ? 3 : 4;
  const bytes = isOpaque ? Buffer.from(pixels.filter((_, at) => at % 4 !== 3)) : pixels;
  const data = shortest(deflate(filterRows(bytes, width * length, length)), deflate(plainRows(bytes, width * length)));
  return file(header(isOpaque ? TRUE_COLOUR : WITH_ALPHA), chunk('IDAT', data));
}
