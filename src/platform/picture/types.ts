import type { ComponentType } from 'react';

export interface PictureSource {
  uri?: string;
  headers?: Record<string, string>;
}

export interface PictureSize {
  width: number;
  height: number;
}

export interface PictureProps extends PictureSize {
  /** A picture that comes with the app is a number on phones. */
  source: PictureSource | number;
  fit: 'contain' | 'cover' | 'fill' | 'none' | 'scale-down';
  /** Background until the picture fades in, which takes `fade` milliseconds. One shown before appears at once. */
  placeholderColor?: string;
  fade?: number;
  /** What it shows, for people who can't see it. */
  label?: string;
  /** Its size in pixels. */
  onLoad?: (size: PictureSize) => void;
  onFail?: () => void;
}

/** One picture, of exactly the size given. */
export type Picture = ComponentType<PictureProps>;
