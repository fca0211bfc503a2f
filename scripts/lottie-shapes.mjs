// The few Lottie records that make-animations.mjs needs. Times are frames, angles degrees, colours "#RRGGBB".
import { Resvg } from '@resvg/resvg-js';

const round = (number) => Math.round(number * 1000) / 1000;
const still = (value) => ({ a: 0, k: value });
const EASE = { i: { x: [0.3], y: [1] }, o: { x: [0.4], y: [0] } };
const LINEAR = { i: { x: [0.833], y: [0.833] }, o: { x: [0.167], y: [0.167] } };

function frames(steps, curve) {
  const last = steps.length - 1;
  const list = steps.map(([t, value, isHeld], index) => {
    const s = Array.isArray(value) ? value : [value];
    if (isHeld) return { t, s, h: 1 };
    return index === last ? { t, s } : { t, s, ...curve };
  });
  return { a: 1, k: list };
}
/** A property that moves softly through `[frame, value, isHeld?]` steps. */
export const eased = (...steps) => frames(steps, EASE);
export const linear = (...steps) => frames(steps, LINEAR);

const asProperty = (value) => (value?.k === undefined ? still(value) : value);
const toRgb = (hex) => [1, 3, 5].map((at) => round(Number.parseInt(hex.slice(at, at + 2), 16) / 255));

/** Contours of an SVG path, which may use arcs and relative steps, scaled and moved. */
export function contoursOf(d, scale = 1, [dx, dy] = [0, 0]) {
  // resvg rewrites every path with absolute M, L, C and Z only.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"><path d="${d}"/></svg>`;
  const [, plain] = /\sd="([^"]+)"/.exec(new Resvg(svg).toString());
  const contours = [];
  for (const [, step, rest] of plain.matchAll(/([MLCZ])([^MLCZ]*)/g)) {
    const n = (rest.match(/-?[\d.]+(?:e-?\d+)?/g) ?? []).map(Number);
    const points = [];
    for (let at = 0; at < n.length; at += 2) points.push([n[at] * scale + dx, n[at + 1] * scale + dy]);
    if (step === 'M')
      contours.push({ isClosed: false, points: [{ at: points[0], enter: points[0], leave: points[0] }] });
    const contour = contours.at(-1);
    if (step === 'L') contour.points.push({ at: points[0], enter: points[0], leave: points[0] });
    if (step === 'C') {
      contour.points.at(-1).leave = points[0];
      contour.points.push({ at: points[2], enter: points[1], leave: points[2] });
    }
    if (step === 'Z') closeContour(contour);
  }
  return contours;
}

/** A closed curve must not have two points in its starting position. */
function closeContour(contour) {
  contour.isClosed = true;
  const [first] = contour.points;
  const last = contour.points.at(-1);
  if (Math.hypot(first.at[0] - last.at[0], first.at[1] - last.at[1]) > 0.001 || contour.points.length < 3) return;
  first.enter = last.enter;
  contour.points.pop();
}

const outlineOf = ({ points, isClosed }) => ({
  c: isClosed,
  v: points.map(({ at }) => at.map(round)),
  i: points.map(({ at, enter }) => [round(enter[0] - at[0]), round(enter[1] - at[1])]),
  o: points.map(({ at, leave }) => [round(leave[0] - at[0]), round(leave[1] - at[1])]),
});
export const path = (contour) => ({ ty: 'sh', ks: still(outlineOf(contour)) });
export const paths = (...args) => contoursOf(...args).map(path);

/** One contour turned about a point through `[frame, angle]` steps. */
export function turningPath(contour, [cx, cy], steps) {
  const turn = ([x, y], angle) => {
    const [sin, cos] = [Math.sin((angle * Math.PI) / 180), Math.cos((angle * Math.PI) / 180)];
    return [cx + (x - cx) * cos - (y - cy) * sin, cy + (x - cx) * sin + (y - cy) * cos];
  };
  const turned = (angle) => ({
    ...contour,
    points: contour.points.map((p) => ({
      at: turn(p.at, angle),
      enter: turn(p.enter, angle),
      leave: turn(p.leave, angle),
    })),
  });
  return { ty: 'sh', ks: linear(...steps.map(([t, angle]) => [t, outlineOf(turned(angle))])) };
}

export const circle = (center, size) => ({ ty: 'el', p: asProperty(center), s: asProperty([size, size]), d: 1 });
export const box = (center, size, radius) => ({
  ty: 'rc',
  p: asProperty(center),
  s: asProperty(size),
  r: still(radius),
  d: 1,
});
export const fill = (colour) => ({ ty: 'fl', nm: 'Fill', c: still([...toRgb(colour), 1]), o: still(100), r: 1 });
export const stroke = (colour, width) => ({
  ty: 'st',
  nm: 'Stroke',
  c: still([...toRgb(colour), 1]),
  o: still(100),
  w: still(width),
  lc: 2,
  lj: 2,
});
export const trim = (start, end) => ({ ty: 'tm', s: asProperty(start), e: asProperty(end), o: still(0), m: 1 });

const transform = ({ anchor = [0, 0], position = anchor, scale = [100, 100], turn = 0, opacity = 100 } = {}) => ({
  a: asProperty(anchor),
  p: asProperty(position),
  s: asProperty(scale),
  r: asProperty(turn),
  o: asProperty(opacity),
});
export const group = (name, items, move) => ({
  ty: 'gr',
  nm: name,
  it: [...items, { ty: 'tr', ...transform(move), sk: still(0), sa: still(0) }],
});

/** An animation of one shape layer. */
export const animation = ({ name, size: [w, h], length, groups, move }) => ({
  v: '5.1.8',
  fr: 30,
  ip: 0,
  op: length,
  w,
  h,
  nm: name,
  ddd: 0,
  assets: [],
  layers: [
    {
      ddd: 0,
      ind: 1,
      ty: 4,
      nm: name,
      sr: 1,
      ks: transform(move),
      ao: 0,
      shapes: groups,
      ip: 0,
      op: length,
      st: 0,
      bm: 0,
    },
  ],
  markers: [],
});
