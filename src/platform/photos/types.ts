/**
 * Pictures and videos that camera, album and editors have copied for the app. Phones delete them only when they are
 * nearly full. `kept`: a text with the names of those that are still needed.
 */
export interface OldCopies {
  /** In bytes. */
  getSize: (kept: string) => number;
  discard: (kept: string) => void;
}
