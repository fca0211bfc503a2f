/** Where a tab lies in its row. */
export interface TabLayout {
  x: number;
  width: number;
}

/** Room that the last tabs leave free at the right edge when the row is scrolled to its end. */
const END_ROOM = 46;

/** The left position of a bar of this width under each tab. */
export const barOffsets = (layouts: readonly TabLayout[], barWidth: number): number[] =>
  layouts.map(({ x, width }) => x + (width - barWidth) / 2);

/** How far the row scrolls to have a tab in its middle, as far as there are tabs. */
export const centredScroll = (layouts: readonly TabLayout[], index: number, rowWidth: number): number => {
  const widthOf = (tabs: readonly TabLayout[]): number => tabs.reduce((sum, { width }) => sum + width, 0);
  const before = widthOf(layouts.slice(0, index));
  const centred = before - (rowWidth - (layouts[index]?.width ?? 0)) / 2;
  return Math.max(0, Math.min(centred, widthOf(layouts) - rowWidth + END_ROOM));
};
