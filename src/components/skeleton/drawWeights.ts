/**
 * Draws between the fewest and the most weights, both included, each at random within its own
 * range.
 */
type Range = readonly [from: number, to: number];

/** A random number of random weights. */
export const drawWeights = ([fewest, most]: Range, [lightest, heaviest]: Range): number[] => {
  const length = fewest + Math.floor(Math.random() * (most - fewest + 1));
  return Array.from({ length }, () => lightest + Math.random() * (heaviest - lightest));
};
