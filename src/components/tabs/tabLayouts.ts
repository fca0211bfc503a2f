/** The position of a tab in its row. */
export interface TabLayout {
  x: number;
  width: number;
}

/** The space behind the last tab when the row is scrolled to its end. */
const END_ROOM = 46;

/** The left position of an underline of this width for each tab. */
export const barOffsets = (layouts: readonly TabLayout[], barWidth: number): number[] =>
  layouts.map(({ x, width }) => x + (width - barWidth) / 2);

/** The scroll position that has a tab in the middle, as far as the row allows. */
export const centredScroll = (layouts: readonly TabLayout[], index: number, rowWidth: number): number => {
  const widthOf = (tabs: readonly TabLayout[]): number => tabs.reduce((sum, { width }) => sum + width, 0);
  const before = widthOf(layouts.slice(0, index));
  const centred = before - (rowWidth - (layouts[index]?.width ?? 0)) / 2;
  return Math.max(0, Math.min(centred, widthOf(layouts) - rowWidth + END_ROOM));
};
