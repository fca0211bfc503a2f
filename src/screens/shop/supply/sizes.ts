import * as Theme from '../../../components/theme/Theme';

export const TOP_BAR = 44 + Theme.TOP_OFFSET;
export const SEARCH_HEIGHT = 52;
export const filterBarHeight = 40;
/** Goods of a stall in the panel of stalls: as many as leave room for their prices. */
export const GOODS_IN_ROW = Theme.isEnlarged ? 2 : 4;
export const advertGoodsWidth = (Theme.SCREEN_WIDTH - 44 - 4 * GOODS_IN_ROW) / GOODS_IN_ROW;
/** Of that panel with what stands between it and the filter bar. */
export const advertPanelHeight = Math.round(advertGoodsWidth + 112);
/** Of the picture behind the page's top, down to the filter bar. */
export const GROUND_HEIGHT = Math.max(
  (Theme.SCREEN_WIDTH * 380) / 375,
  TOP_BAR + SEARCH_HEIGHT + advertPanelHeight + filterBarHeight,
);
