/** The angle of a tangent in whole degrees. */
export const getDegreeByTan = (tangent: number): number => Math.round((Math.atan(tangent) * 180) / Math.PI);

/** Whether a swipe is too steep to count as a horizontal one; a swipe without speed in both directions always is. */
export const checkGestureAngelIsOutOfTarget = (gesture?: { vx?: number; vy?: number }, limit = 20): boolean => {
  if (!gesture?.vx || !gesture.vy) return true;
  return Math.abs(getDegreeByTan(gesture.vy / gesture.vx)) > limit;
};
