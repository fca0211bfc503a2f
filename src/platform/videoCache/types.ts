/** The videos that the phone has kept. */
export interface VideoCache {
  /** Lets it keep a few hundred megabytes. Refused while a video is open; holds for later starts, too. */
  limit: () => Promise<void>;
  /** In bytes. */
  getSize: () => Promise<number>;
  /** Videos that play stop for a moment. Fails if any is left. */
  clear: () => Promise<void>;
}
