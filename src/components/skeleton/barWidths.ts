/** Bars and gaps fill the row exactly; all values are percentages of it. */
export const barWidths = (weights: number | readonly number[], span: number): number[] => {
  if (typeof weights === 'number') return [weights];
  if (weights.length < 2) return [...weights];
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  const free = 100 - span * (weights.length - 1);
  if (free <= 0) return [0];
  const rest = weights.slice(1).map((weight) => Math.floor((weight * free) / total));
  return [free - rest.reduce((sum, width) => sum + width, 0), ...rest];
};
