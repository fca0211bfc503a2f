export interface Size {
  width: number;
  height: number;
}

export interface Point {
  x: number;
  y: number;
}

/**
 * A picture's scale and its offset from the middle of the window. It can be dragged beyond its edges, which changes the
 * page or pulls the viewer down.
 */
export interface Zoom extends Point {
  scale: number;
}

const LARGEST = 4;
export const unzoomed: Zoom = { scale: 1, x: 0, y: 0 };

/** The largest size at which the whole picture fits the window. */
export const fitInto = (picture: Size, window: Size): Size => {
  const share = Math.min(window.width / picture.width, window.height / picture.height);
  return { width: picture.width * share, height: picture.height * share };
};

const between = (value: number, least: number, most: number): number => Math.min(Math.max(value, least), most);

/** Limits the offset to the parts of the picture that are outside the window. */
export const clampToEdges = ({ scale, x, y }: Zoom, picture: Size, window: Size): Zoom => {
  const room = (side: keyof Size): number => Math.max(0, (picture[side] * scale - window[side]) / 2);
  return { scale, x: between(x, -room('width'), room('width')), y: between(y, -room('height'), room('height')) };
};

/** Zooms around a point, measured from the window's middle, which stays in place. */
export const zoomAt = (zoom: Zoom, factor: number, point: Point): Zoom => {
  const scale = between(zoom.scale * factor, 0.5, LARGEST);
  const change = scale / zoom.scale;
  return { scale, x: point.x - (point.x - zoom.x) * change, y: point.y - (point.y - zoom.y) * change };
};

export interface Fingers extends Point {
  count: number;
  /** The distance between two fingers. */
  spread: number;
}

export const readFingers = (touches: readonly { pageX: number; pageY: number }[]): Fingers => {
  const [one, two] = touches;
  if (!one) return { count: 0, x: 0, y: 0, spread: 0 };
  if (!two) return { count: 1, x: one.pageX, y: one.pageY, spread: 0 };
  return {
    count: 2,
    x: (one.pageX + two.pageX) / 2,
    y: (one.pageY + two.pageY) / 2,
    spread: Math.hypot(one.pageX - two.pageX, one.pageY - two.pageY),
  };
};
