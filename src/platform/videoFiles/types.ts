export interface PixelSize {
  width: number;
  height: number;
}

export interface VideoInfo extends PixelSize {
  /** In seconds. */
  duration: number;
}

/** Work on the phone's own video files. */
export interface VideoFiles {
  /**
   * Fails where the file can't be read. A video that was turned while it was taken may tell its sides the other way
   * round.
   */
  getInfo: (file: string) => Promise<VideoInfo>;
  /**
   * Makes a smaller copy, no longer on its longer side than `size`, and tells its place. A video that is small already
   * doesn't grow. `onProgress` hears how much is done, from 0 to 1.
   */
  compress: (file: string, size: PixelSize, onProgress?: (progress: number) => void) => Promise<string>;
}
