interface Point {
  x: number;
  y: number;
}

const slope = (from: Point, to: Point): number => (to.y - from.y) / (to.x - from.x);

/** The slope of the line at a point: flat at a peak, and limited so that the line doesn't overshoot a neighbour. */
const steepness = (before: Point | undefined, point: Point, after: Point | undefined): number => {
  if (!before || !after) return before ? slope(before, point) : after ? slope(point, after) : 0;
  const [left, right] = [slope(before, point), slope(point, after)];
  if (left * right <= 0) return 0;
  const between = slope(before, after);
  return Math.sign(left) * Math.min(2 * Math.abs(left), 2 * Math.abs(right), Math.abs(between));
};

/** A smooth line through points from left to right, as the path of an SVG. */
export const smoothPath = (points: readonly Point[]): string => {
  const steps = points.map((point, index) => steepness(points[index - 1], point, points[index + 1]));
  const text = (x: number, y: number): string => `${x.toFixed(1)},${y.toFixed(1)}`;
  return points
    .map((point, index) => {
      const before = points[index - 1];
      if (!before) return `M${text(point.x, point.y)}`;
      const third = (point.x - before.x) / 3;
      const leaving = text(before.x + third, before.y + third * (steps[index - 1] ?? 0));
      const arriving = text(point.x - third, point.y - third * (steps[index] ?? 0));
      return `C${leaving} ${arriving} ${text(point.x, point.y)}`;
    })
    .join('');
};
