// Reduces a drawing to one palette, which halves its file, unless the difference would be visible.

const PALETTE_SIZE = 256;
const ROUNDS = 8;
/** The greatest invisible difference between pixels, as a root mean square. At 1.1 gradients show bands. */
const INVISIBLE = 0.7;

const CHANNELS = [0, 1, 2, 3];

const sumOf = (list, pick) => list.reduce((sum, each) => sum + pick(each), 0);

const meanOf = (colours) => {
  const weight = sumOf(colours, (colour) => colour.weight);
  return CHANNELS.map((at) => sumOf(colours, (colour) => colour.weight * colour.channels[at]) / weight);
};

/** A group of colours, and the channel and position at which to split it. */
const groupOf = (colours) => {
  const mean = meanOf(colours);
  const spreads = CHANNELS.map((at) =>
    sumOf(colours, (colour) => colour.weight * (colour.channels[at] - mean[at]) ** 2),
  );
  const spread = Math.max(...spreads);
  const channel = spreads.indexOf(spread);
  return { colours, spread, channel, middle: mean[channel] };
};

/** Splits the group with the widest spread until there is one for each palette entry. */
const cutIntoGroups = (colours) => {
  let groups = [groupOf(colours)];
  while (groups.length < PALETTE_SIZE) {
    const widest = groups.reduce((most, group) => (group.spread > most.spread ? group : most));
    const isAbove = (colour) => colour.channels[widest.channel] > widest.middle;
    const halves = [widest.colours.filter(isAbove), widest.colours.filter((colour) => !isAbove(colour))];
    groups = [...groups.filter((group) => group !== widest), ...halves.map(groupOf)];
  }
  return groups.map((group) => group.colours);
};

const distance = (one, other) =>
  (one[0] - other[0]) ** 2 + (one[1] - other[1]) ** 2 + (one[2] - other[2]) ** 2 + (one[3] - other[3]) ** 2;

const nearest = (palette, { channels }) => {
  let best = 0;
  for (let at = 1; at < palette.length; at++)
    if (distance(palette[at], channels) < distance(palette[best], channels)) best = at;
  return best;
};

const makePalette = (colours) => {
  let groups = cutIntoGroups(colours);
  for (let round = 0; round < ROUNDS; round++) {
    const palette = groups.map(meanOf);
    groups = palette.map(() => []);
    for (const colour of colours) groups[nearest(palette, colour)].push(colour);
    groups = groups.filter((group) => group.length > 0);
  }
  return groups.map(meanOf);
};

/** The colours of the picture with how often they occur, their channels premultiplied with alpha. */
const readColours = (pixels) => {
  const counts = new Map();
  for (let at = 0; at < pixels.length; at += 4) {
    const value = pixels.readUInt32BE(at);
    counts.set(value, (counts.get(value) ?? 0) + 1);
  }
  return [...counts].map(([value, count]) => {
    const alpha = value & 255;
    const channels = [value >>> 24, (value >>> 16) & 255, (value >>> 8) & 255].map((each) => (each * alpha) / 255);
    // Edges and small details have few pixels but need their colours.
    return { value, count, weight: Math.sqrt(count), channels: [...channels, alpha] };
  });
};

const toPixel = ([red, green, blue, alpha]) =>
  Buffer.from([...[red, green, blue].map((each) => (alpha && (each * 255) / alpha) + 0.5), alpha + 0.5]);

/** `pixels` holds red, green, blue and alpha of each pixel, not premultiplied. */
export function reduceColours(pixels) {
  const colours = readColours(pixels);
  if (colours.length <= PALETTE_SIZE) return pixels;
  const palette = makePalette(colours);
  const shown = palette.map(toPixel);
  const places = new Map(colours.map((colour) => [colour.value, nearest(palette, colour)]));
  const error = sumOf(colours, ({ value, count, channels }) => count * distance(palette[places.get(value)], channels));
  if (Math.sqrt((error * 4) / pixels.length) > INVISIBLE) return pixels;
  const reduced = Buffer.alloc(pixels.length);
  for (let at = 0; at < pixels.length; at += 4) shown[places.get(pixels.readUInt32BE(at))].copy(reduced, at);
  return reduced;
}
