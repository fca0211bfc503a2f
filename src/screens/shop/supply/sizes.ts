import * as Theme from '@/components/theme/Theme';

export const TOP_BAR = 44 + Theme.TOP_OFFSET;
export const SEARCH_HEIGHT = 52;
export const filterBarHeight = 40;
/** Goods per stall in the panel of advertised stalls: as many as leave room for their prices. */
export const GOODS_IN_ROW = Theme.isEnlarged ? 2 : 4;
export const advertGoodsWidth = (Theme.SCREEN_WIDTH - 44 - 4 * GOODS_IN_ROW) / GOODS_IN_ROW;
/** Height of that panel including the gap to the filter bar. */
export const advertPanelHeight = Math.round(advertGoodsWidth + 112);
/** Height of the picture behind the page's top, down to the filter bar. */
export const GROUND_HEIGHT = Math.max(
  (Theme.SCREEN_WIDTH * 380) / 375,
  TOP_BAR + SEARCH_HEIGHT + advertPanelHeight + filterBarHeight,
);
