/** The videos that the phone has kept. */
export interface VideoCache {
  /** Lets it keep a few hundred megabytes. Refused while a video is open; holds for later starts, too. */
  limit: () => Promise<void>;
  /** In bytes. */
  getSize: () => Promise<number>;
  /** Keeps all while a video is open, such as a live room in its small window. */
  clear: () => Promise<void>;
}
