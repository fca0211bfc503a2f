export interface Size {
  width: number;
  height: number;
}

export interface Point {
  x: number;
  y: number;
}

/**
 * How a picture stands in its window: enlarged, and moved from the middle. A finger may push it beyond its edges; what
 * lies beyond them turns the page or pulls the viewer down.
 */
export interface Zoom extends Point {
  scale: number;
}

const LARGEST = 4;
export const unzoomed: Zoom = { scale: 1, x: 0, y: 0 };

/** The size a picture takes when all of it is shown. */
export const fitInto = (picture: Size, window: Size): Size => {
  const share = Math.min(window.width / picture.width, window.height / picture.height);
  return { width: picture.width * share, height: picture.height * share };
};

const between = (value: number, least: number, most: number): number => Math.min(Math.max(value, least), most);

/** Moves the picture only as far as it is larger than its window. */
export const clampToEdges = ({ scale, x, y }: Zoom, picture: Size, window: Size): Zoom => {
  const room = (side: keyof Size): number => Math.max(0, (picture[side] * scale - window[side]) / 2);
  return { scale, x: between(x, -room('width'), room('width')), y: between(y, -room('height'), room('height')) };
};

/** Enlarges around a point, given from the window's middle, that stays where it is. */
export const zoomAt = (zoom: Zoom, factor: number, point: Point): Zoom => {
  const scale = between(zoom.scale * factor, 0.5, LARGEST);
  const change = scale / zoom.scale;
  return { scale, x: point.x - (point.x - zoom.x) * change, y: point.y - (point.y - zoom.y) * change };
};

export interface Fingers extends Point {
  count: number;
  /** How far two fingers are apart. */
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
