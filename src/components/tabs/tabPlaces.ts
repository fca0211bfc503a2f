/** Where a tab lies in its row. */
export interface TabPlace {
  x: number;
  width: number;
}

/** Room that the last tabs leave free at the right edge when the row is scrolled to its end. */
const END_ROOM = 46;

/** The left position of a bar of this width under each tab. */
export const barOffsets = (places: readonly TabPlace[], barWidth: number): number[] =>
  places.map(({ x, width }) => x + (width - barWidth) / 2);

/** How far the row scrolls to have a tab in its middle, as far as there are tabs. */
export const centredScroll = (places: readonly TabPlace[], index: number, rowWidth: number): number => {
  const widthOf = (tabs: readonly TabPlace[]): number => tabs.reduce((sum, { width }) => sum + width, 0);
  const before = widthOf(places.slice(0, index));
  const centred = before - (rowWidth - (places[index]?.width ?? 0)) / 2;
  return Math.max(0, Math.min(centred, widthOf(places) - rowWidth + END_ROOM));
};
