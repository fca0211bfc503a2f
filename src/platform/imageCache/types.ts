/** The pictures that the phone keeps so as not to load them again. */
export interface ImageCache {
  /** In bytes. */
  getSize: () => Promise<number>;
  clear: () => Promise<boolean>;
}
