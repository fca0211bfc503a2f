export const ITEM_HEIGHT = 44;

/** The offset that a released wheel snaps to. */
export const snapOffset = (offset: number): number => {
  const whole = Math.floor(offset);
  const over = whole % ITEM_HEIGHT;
  return whole - over + (over > ITEM_HEIGHT / 2 ? ITEM_HEIGHT : 0);
};

/** The item in the band, also while the wheel is still turning or pulled beyond its ends. */
export const indexAt = (offset: number, count: number): number =>
  Math.min(Math.max(snapOffset(offset) / ITEM_HEIGHT, 0), Math.max(count - 1, 0));
