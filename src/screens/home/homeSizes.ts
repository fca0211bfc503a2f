import { SEARCH_BAND_HEIGHT } from '@/components/search/searchBandHeight';

/** The two rows that float over the lists of the home page. The first slides away as a list is scrolled. */
export const SEARCH_BAR_HEIGHT = SEARCH_BAND_HEIGHT;
export const CATEGORY_TAB_HEIGHT = 38;

/** Where the lists begin, and where their pull-to-refresh sign rests. */
export const LIST_TOP = SEARCH_BAR_HEIGHT + CATEGORY_TAB_HEIGHT;

/** The bars of the other two pages, below the same search field. */
export const FILTER_BAR_HEIGHT = 40;
export const SORT_BAR_HEIGHT = 44;
