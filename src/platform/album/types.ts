/** Hears how much of a file has come, from 0 to 1. */
export type OnProgress = (part: number) => void;

/** The phone's photo album. Its caller has asked for the permission. */
export interface Album {
  /** Fetches a picture or a video; the result goes to `keep`. Fails where the server has no such file. */
  download: (address: string, extension: 'jpg' | 'mp4', onProgress?: OnProgress) => Promise<string>;
  /** Puts a downloaded file into the album. The downloaded copy goes, whatever comes of it. */
  keep: (file: string) => Promise<void>;
}
