/** Hears how much of a file has come, from 0 to 1. */
export type OnProgress = (part: number) => void;

/** The phone's photo album, and the files on their way to it or to another app. Its caller has asked for the permission. */
export interface Album {
  /** Fetches a picture or a video; the result goes to `addAndDelete` or `deleteLater`. Fails where the server has no such file. */
  download: (address: string, extension: 'jpg' | 'mp4', onProgress?: OnProgress) => Promise<string>;
  /** Puts a copy of a file into the album. */
  add: (file: string) => Promise<void>;
  /** Puts a file into the album. It is gone afterwards, whatever comes of it. */
  addAndDelete: (file: string) => Promise<void>;
  /** Whoever still reads it, such as the app that it was shared to, has a minute. */
  deleteLater: (file: string) => void;
}
