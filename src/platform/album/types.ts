/** Called with the progress, from 0 to 1. */
export type OnProgress = (part: number) => void;

/**
 * The phone's photo album, and the files on their way to it or to another app. The caller requests the permission
 * first.
 */
export interface Album {
  /**
   * Fetches a picture or a video; the result goes to `addAndDelete` or `deleteLater`. Fails where the server has no
   * such file.
   */
  download: (address: string, extension: 'jpg' | 'mp4', onProgress?: OnProgress) => Promise<string>;
  /** Puts a file into the album and deletes it, also when that fails. */
  addAndDelete: (file: string) => Promise<void>;
  /** Deletes a file after a minute: the app that it was shared to may still read it. */
  deleteLater: (file: string) => void;
}
