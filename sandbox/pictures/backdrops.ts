/** Backgrounds for dark or coloured clothes, and darker ones for pale clothes. */
const light = ['#ebe2d5', '#dde5ec', '#f0ddd8', '#dae5d9', '#e3dfec', '#f2e8cb', '#e6e4e0'] as const;
const deep = ['#d8c4ab', '#bccddd', '#e2c2ba', '#bfcfbd', '#cbc3da', '#e4d09f', '#c8c9cb'] as const;

export const GROUNDS = light.length;

export const groundFor = (isPale: boolean, index: number): string => (isPale ? deep : light)[index % GROUNDS] as string;

const fill = (path: string, colour: string, opacity: number): string =>
  `<path d="${path}" fill="${colour}" opacity="${opacity}"/>`;

const planks = [75, 150, 225, 300, 375, 450, 525];

/** A leaf of a palm that stands outside the picture. */
const leaves = [-62, -44, -26, -8, 10, 28, 46]
  .map((turn) => `<path transform="rotate(${turn})" d="M0 0Q-130 -34 -290 0Q-130 26 0 0Z"/>`)
  .join('');

/** What is on the wall and on the floor, 600 × 600. Faint throughout: the goods are what one sees. */
export const backdrops = {
  studio: fill('M0 470Q300 430 600 470V600H0Z', '#fff', 0.3),
  window:
    fill('M60 0H210L30 600H-120Z', '#fff', 0.3) +
    fill('M250 0H330L150 600H70Z', '#fff', 0.3) +
    fill('M520 0H640L460 600H340Z', '#fff', 0.22),
  room: fill('M0 452H600V600H0Z', '#6b4a2b', 0.13) + fill('M0 452H600V456H0Z', '#000', 0.07),
  arch: fill('M90 600V270a210 210 0 0 1 420 0V600Z', '#fff', 0.42),
  wood:
    fill('M0 0H600V600H0Z', '#9a6b3c', 0.14) +
    `<path d="${planks.map((x) => `M${x} 0V600`).join('')}" stroke="#4a2f16" stroke-width="2" opacity=".13"/>`,
  split: fill('M600 0V600H180L430 0Z', '#fff', 0.36),
  palm: `<g transform="translate(640 40)" opacity=".07">${leaves}</g>`,
  shop: fill('M0 0H600V120H0Z', '#fff', 0.2),
} as const;

export type Backdrop = keyof typeof backdrops;

/** Their order is part of the pictures' addresses. */
export const backdropNames = Object.keys(backdrops) as Backdrop[];
