const computations: (() => void)[] = [];

/**
 * Computes values of a file, and does so again when the screen's measures have changed. The phones' builds write these
 * calls themselves (`scripts/lib/measuredValues.cjs`).
 */
export const computeOnResize = (compute: () => void): void => {
  compute();
  // What this file reads of others stands before it.
  computations.push(compute);
};

export const recomputeAll = (): void => computations.forEach((compute) => compute());
