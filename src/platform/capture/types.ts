import type { View } from 'react-native';

export interface CaptureOptions {
  /** Of the JPEG, up to 1. */
  quality: number;
  /** A view that is higher, in layout units, becomes a smaller picture. */
  maxHeight?: number;
}

export interface CaptureHandle {
  /**
   * Makes a picture of the view, as sharp as the screen. The file goes to the album's `addAndDelete` or `deleteLater`.
   */
  capture: (options: CaptureOptions) => Promise<string>;
}

export type DrawView = (view: View, options: CaptureOptions) => Promise<string>;
