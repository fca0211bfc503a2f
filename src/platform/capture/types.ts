import type { View } from 'react-native';

interface CaptureOptions {
  /** Of the JPEG, up to 1. */
  quality: number;
  /** A view that is higher, in layout units, becomes a smaller picture: the phone's memory has an end. */
  highest?: number;
}

/** Makes a picture of a drawn view, as sharp as the screen. The file goes to the album's `keep` or `discard`. */
export type Capture = (view: View, options: CaptureOptions) => Promise<string>;
