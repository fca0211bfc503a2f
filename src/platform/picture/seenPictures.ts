/** Addresses of the pictures that were shown since the start: they load from the cache at once. */
export const seenPictures = new Set<string>();
