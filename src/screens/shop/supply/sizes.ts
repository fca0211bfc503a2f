import * as Theme from '../../../components/theme/Theme';

export const TOP_BAR = 44 + Theme.TOP_OFFSET;
export const SEARCH_HEIGHT = 52;
export const filterBarHeight = 40;
/** Of a goods in the panel of stalls. */
export const advertGoodsWidth = (Theme.SCREEN_WIDTH - 60) / 4;
/** Of that panel with what stands between it and the filter bar. */
export const advertPanelHeight = Math.round(advertGoodsWidth + 112);
