// Makes the app's Lottie animations in src/components/lottie.
//   node scripts/make-animations.mjs
import { readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import {
  animation,
  box,
  circle,
  contoursOf,
  eased,
  fill,
  group,
  linear,
  path,
  paths,
  stroke,
  trim,
  turningPath,
} from './lottie-shapes.mjs';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');

const INK = '#4A4F59';
const RED = '#D9152B';
const WHITE = '#FFFFFF';

const iconPath = (icon, weight) => {
  const file = weight === 'regular' ? icon : `${icon}-${weight}`;
  const svg = readFileSync(join(root, 'node_modules/@phosphor-icons/core/assets', weight, `${file}.svg`), 'utf8');
  return /\sd="([^"]+)"/.exec(svg)[1];
};

// Tab icons: the icon set's square of 256 stands in the middle of a canvas of 30, with room to grow.
const TAB = 30;
const SCALE = 23.5 / 256;
const INSET = [(TAB - 23.5) / 2, (TAB - 23.5) / 2];
const LINE = 1.5;
const onTab = (d) => contoursOf(d, SCALE, INSET);

const pop = (peak, low) =>
  eased([0, [100, 100, 100]], [5, [peak, peak, 100]], [20, [low, low, 100]], [25, [100, 100, 100]]);
const tabAnimation = (name, groups, { scale = pop(127, 95), turn } = {}) =>
  animation({ name, size: [TAB, TAB], length: 35, groups, move: { anchor: [15, 15], scale, turn } });

/** The line runs out while the icon grows, then draws itself anew, so that the icon is whole at both ends. */
const redrawn = trim(
  eased([0, 0], [5, 100, true], [6, 0, true]),
  eased([0, 100, true], [5, 100, true], [6, 0], [25, 100]),
);

const filling = linear([0, [0, 0]], [4, [0, 0]], [22, [100, 100]]);

/** An icon drawn with a pen: one of its lines redraws itself, and while it is active its area fills up meanwhile. */
function pennedTab(name, { lines, accent, area, middle, dots = [] }, peak) {
  const groups = [
    group('accent', [...onTab(accent).map(path), redrawn, stroke(INK, LINE)]),
    group('outline', [...onTab(lines).map(path), stroke(INK, LINE)]),
    ...dots.map((d) => group('dot', [...onTab(d).map(path), fill(INK)])),
  ];
  const filled = [...groups, group('area', [...onTab(area).map(path), fill(INK)], { anchor: middle, scale: filling })];
  const options = { scale: pop(peak, 95) };
  return {
    [name]: tabAnimation(name, groups, options),
    [`${name}Filled`]: tabAnimation(`${name}Filled`, filled, options),
  };
}

function glyphTab(name, icon, options) {
  const glyph = (weight) => [group('outline', [...onTab(iconPath(icon, weight)).map(path), fill(INK)])];
  return {
    [name]: tabAnimation(name, glyph('regular'), options),
    [`${name}Filled`]: tabAnimation(`${name}Filled`, glyph('fill'), options),
  };
}

const ROOF = 'M40,120a8,8,0,0,1,2.34-5.66l80-80a8,8,0,0,1,11.32,0l80,80A8,8,0,0,1,216,120';
const home = pennedTab(
  'HomeIcon',
  { lines: 'M40,120V216H216V120', accent: ROOF, area: `${ROOF}V216H40Z`, middle: [15, 17] },
  127,
);

const BASKET = 'M232,72L206.35,164.28A16,16,0,0,1,190.92,176H92.16a16,16,0,0,1-15.42-11.72L51.1,72';
const wheel = (x) => `M${x - 16},216a16,16,0,1,1,32,0a16,16,0,1,1,-32,0Z`;
const cart = pennedTab(
  'CartIcon',
  {
    lines: `${BASKET}L40,32H16`,
    accent: 'M51.1,72H232',
    area: `${BASKET}Z`,
    middle: [16.2, 14.5],
    dots: [wheel(88), wheel(192)],
  },
  130,
);

/** The play triangle turns once and swings back to rest. */
function videoTab(name, weight) {
  const [ring, ...inner] = onTab(iconPath('play-circle', weight));
  const turns = [[0, 0], ...[1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12].map((step) => [step * 1.25, step * 30])];
  const rest = [
    [18, 380],
    [21, 350],
    [25, 360],
  ];
  const center = [15, 15];
  const turning = inner.map((contour) =>
    isRing(contour) ? path(contour) : turningPath(contour, center, [...turns, ...rest]),
  );
  return tabAnimation(name, [group('outline', [path(ring), ...turning, fill(INK)])], { scale: pop(127, 90) });
}
const isRing = ({ points }) => Math.max(...points.map(({ at }) => at[0])) > 22;

const swing = (angle) => eased([0, 0], [5, -angle], [11, angle], [17, -angle / 2], [25, 0]);

const tabs = {
  ...home,
  ...glyphTab('MarketIcon', 'storefront'),
  ...glyphTab('NewIcon', 'sparkle', { turn: swing(14) }),
  VideoIcon: videoTab('VideoIcon', 'regular'),
  VideoIconFilled: videoTab('VideoIconFilled', 'fill'),
  ...cart,
  ...glyphTab('MyIcon', 'user'),
  ...glyphTab('NotificationIcon', 'chat-circle-dots', { turn: swing(10) }),
};

const loading = animation({
  name: 'LoadingMain',
  size: [100, 60],
  length: 36,
  groups: [0, 1, 2].map((index) => {
    const x = 30 + index * 20;
    const start = 2 + index * 6;
    const position = eased(
      [0, [x, 34], true],
      [start, [x, 34]],
      [start + 7, [x, 22]],
      [start + 16, [x, 34]],
      [36, [x, 34]],
    );
    return group(`dot ${index + 1}`, [circle([0, 0], 9), fill(RED)], { position });
  }),
});

const pendingDots = animation({
  name: 'DotLoadingIcon',
  size: [56, 56],
  length: 45,
  groups: [0, 1, 2].map((index) => {
    const start = index * 8;
    const scale = eased(
      [0, [60, 60], true],
      [start, [60, 60]],
      [start + 9, [100, 100]],
      [start + 20, [60, 60]],
      [45, [60, 60]],
    );
    return group(`dot ${index + 1}`, [circle([0, 0], 11), fill(RED)], {
      position: [12 + index * 16, 28],
      scale,
    });
  }),
});

const bell = animation({
  name: 'NoticeIcon',
  size: [TAB, TAB],
  length: 60,
  groups: [group('bell', [...onTab(iconPath('bell', 'regular')).map(path), fill(INK)])],
  move: { anchor: [15, 6], turn: eased([0, 0], [5, -14], [12, 12], [19, -8], [26, 5], [33, 0], [60, 0]) },
});

/** A search frame with a line that runs up and down through it, white on the dimmed picture. */
const CORNERS = 'M26,13V8a3,3,0,0,1,3-3h5M46,5h5a3,3,0,0,1,3,3v5M54,27v5a3,3,0,0,1-3,3h-5M34,35h-5a3,3,0,0,1-3-3v-5';
const searching = animation({
  name: 'TusouAreaBox',
  size: [80, 40],
  length: 60,
  groups: [
    group('line', [box([0, 0], [34, 2], 1), fill(RED)], {
      position: eased([0, [40, 9]], [30, [40, 31]], [60, [40, 9]]),
    }),
    group('frame', [...paths(CORNERS), stroke(WHITE, 2)]),
    group('shirt', [...paths(iconPath('t-shirt', 'fill'), 18 / 256, [31, 11]), fill(WHITE)], { opacity: 60 }),
  ],
});

/** Aligned at the bottom, whatever their height. */
const bars = animation({
  name: 'LiveIcon',
  size: [16, 16],
  length: 30,
  groups: [5.5, 9.5, 6.5].map((height, index) => {
    const steps =
      index % 2 === 0
        ? [
            { at: 0, high: height },
            { at: 8, high: 9.5 },
            { at: 20, high: 4 },
            { at: 30, high: height },
          ]
        : [
            { at: 0, high: height },
            { at: 10, high: 4 },
            { at: 22, high: 9.5 },
            { at: 30, high: height },
          ];
    const place = eased(...steps.map(({ at, high }) => [at, [0, -high / 2]]));
    const size = eased(...steps.map(({ at, high }) => [at, [2, high]]));
    return group(`bar ${index + 1}`, [box(place, size, 1), fill(WHITE)], { position: [4.4 + index * 3.6, 13] });
  }),
});

/** Hearts that rise from the like button at the lower right, sway and fade. */
const HEARTS = [
  { start: 0, colour: '#FF5A6E', sway: -16, size: 20 },
  { start: 24, colour: '#FFC53D', sway: 10, size: 16 },
  { start: 48, colour: '#FF8FA0', sway: -26, size: 18 },
  { start: 72, colour: '#FFFFFF', sway: 4, size: 14 },
  { start: 96, colour: '#FF5A6E', sway: -8, size: 17 },
];
const FLIGHT = 72;
const LOOP = 120;

/** `[part of the flight, value]` steps as frames; a flight that passes the end of the loop goes on at its beginning. */
function flown(start, steps) {
  const timed = steps.map(([part, value]) => [start + part * FLIGHT, value]);
  const next = timed.findIndex(([t]) => t > LOOP);
  if (next === -1) return linear(...timed);
  const [[t0, from], [t1, to]] = [timed[next - 1], timed[next]];
  const atCut = from.map((value, axis) => value + ((to[axis] - value) * (LOOP - t0)) / (t1 - t0));
  const late = timed.slice(next).map(([t, value]) => [t - LOOP, value]);
  late.at(-1).push(true);
  return linear([0, atCut], ...late, ...timed.slice(0, next), [LOOP, atCut]);
}
const flyingHeart = ({ start, colour, sway, size }, index) => {
  const x = [51, 51 + sway, 51 - sway / 2, 51 + sway / 2];
  return group(
    `heart ${index + 1}`,
    [...paths(iconPath('heart', 'fill'), size / 256, [-size / 2, -size / 2]), fill(colour)],
    {
      position: flown(start, [
        [0, [x[0], 172]],
        [0.35, [x[1], 118]],
        [0.7, [x[2], 62]],
        [1, [x[3], 14]],
      ]),
      opacity: flown(start, [
        [0, [0]],
        [0.1, [100]],
        [0.6, [90]],
        [1, [0]],
      ]),
      scale: flown(start, [
        [0, [30, 30]],
        [0.2, [100, 100]],
        [1, [110, 110]],
      ]),
    },
  );
};
const hearts = animation({ name: 'LiveBubble', size: [80, 200], length: LOOP, groups: HEARTS.map(flyingHeart) });

const all = {
  LoadingMain: loading,
  ...tabs,
  NoticeIcon: bell,
  TusouAreaBox: searching,
  LiveBubble: hearts,
  LiveIcon: bars,
  DotLoadingIcon: pendingDots,
};
const folder = join(root, 'src/components/lottie');
for (const [name, data] of Object.entries(all))
  writeFileSync(join(folder, `${name}.json`), `${JSON.stringify(data)}\n`);
const lines = Object.keys(all).map((name) => `export { default as ${name} } from './${name}.json';\n`);
writeFileSync(join(folder, 'index.ts'), `// Made by scripts/make-animations.mjs.\n${lines.join('')}`);
