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
   * Fails where the file can't be read. Width and height may be swapped for a video that was taken with the phone
   * turned.
   */
  getInfo: (file: string) => Promise<VideoInfo>;
  /**
   * Makes a smaller copy, whose longer side is at most that of `size`, and returns its path. A small video isn't
   * enlarged. `onProgress` gets the progress, from 0 to 1.
   */
  compress: (
    file: string,
    size: PixelSize,
    onProgress?: (progress: number) => void,
    signal?: AbortSignal,
  ) => Promise<string>;
}
