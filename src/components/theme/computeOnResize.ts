const computations: (() => void)[] = [];

/**
 * Runs a file's calculations, and runs them again when the screen's dimensions have changed. In builds for phones,
 * these calls are generated (`scripts/lib/measuredValues.cjs`).
 */
export const computeOnResize = (compute: () => void): void => {
  compute();
  // Calculations run in the order of the imports, so a file's dependencies come first.
  computations.push(compute);
};

export const recomputeAll = (): void => computations.forEach((compute) => compute());
