const computations: (() => void)[] = [];

/**
 * Computes values of a file, and does so again when the screen's measures have changed. The phones' builds write these
 * calls themselves (`scripts/lib/measuredValues.cjs`).
 */
export const computeOnResize = (compute: () => void): void => {
  compute();
  // Computations run in the order of the imports, so a file's dependencies come first.
  computations.push(compute);
};

export const recomputeAll = (): void => computations.forEach((compute) => compute());
