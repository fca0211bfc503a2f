/** The height of a search field below a page's header, with its margins. */
export const SEARCH_BAND_HEIGHT = 44;
