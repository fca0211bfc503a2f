/** Of a search field under a page's header, with the room around it. */
export const SEARCH_BAND_HEIGHT = 44;
