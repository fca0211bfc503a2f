/** The pictures that the phone has cached. */
export interface ImageCache {
  /** In bytes. */
  getSize: () => Promise<number>;
  clear: () => Promise<boolean>;
}
