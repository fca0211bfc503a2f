/** Addresses of the pictures that were shown since the start: the cache gives them back at once. */
export const seenPictures = new Set<string>();
