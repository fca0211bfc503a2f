import type { ComponentType, ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A vector animation in the Lottie format. */
export interface LottieAnimation {
  v: string;
  /** Frames per second, first and last frame. */
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  layers: { nm?: string }[];
  assets?: unknown[];
}

export interface LottiePlayer {
  /** Plays from the first frame on. */
  play: () => void;
  /** Stops and goes back to the first frame. */
  reset: () => void;
}

export interface LottieProps {
  ref?: Ref<LottiePlayer>;
  source: LottieAnimation;
  /** Replaces the colours of all layers. */
  colour?: string;
  /** An animation that doesn't loop stops at its last frame. */
  isLooping?: boolean;
  /** Plays as soon as it is shown. */
  isPlaying?: boolean;
  /** Shows this moment, from 0 to 1, and stays there until it plays. */
  progress?: number;
  /** Times the animation's own speed. */
  speed?: number;
  /** Shown in the browser until the player has been fetched. */
  placeholder?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export type Lottie = ComponentType<LottieProps>;
