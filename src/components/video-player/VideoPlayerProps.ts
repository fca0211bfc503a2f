import type { ReactElement, ReactNode } from 'react';
import type { ColorValue, GestureResponderEvent } from 'react-native';
import type { VideoViewProps } from '@/platform/video';
import type { DisabledControls } from './ControlBar';
import type { BackgroundPlayback } from '../base/useIsInForeground';

export interface VideoPlayerProps extends Omit<VideoViewProps, 'ref'>, DisabledControls, BackgroundPlayback {
  /** An address, or a view: shown until the video's first frame. */
  poster?: string | ReactElement;
  /** Controlled: the caller has to update it in `onPlay`, `onPause` and `onEnd`. */
  paused?: boolean;
  /** False for callers with their own controls. */
  controls?: boolean;
  showOnStart?: boolean;
  /** Milliseconds after which the controls hide. */
  controlTimeout?: number;
  /** Shown at the top together with the controls. */
  topControls?: ReactNode;
  progressBarHeight?: number;
  progressBarColor?: ColorValue;
  seekColor?: ColorValue;
  onPlay?: () => void;
  /** It was paused by its control, because it was scrolled out of sight, or because another video plays with sound. */
  onPause?: () => void;
  /** Another video has taken the audio focus, or this one has it again. The caller needn't pause or resume it. */
  onAudioFocusChange?: (isHeard: boolean) => void;
  onControlsToggle?: (isShown: boolean) => void;
  /**
   * Called by the button; the player's size doesn't change. For the phone's own full screen:
   * `player.ref.current?.presentFullscreenPlayer()`.
   */
  onEnterFullscreen?: () => void;
  onExitFullscreen?: () => void;
  /** Any tap on the video, before the player acts on it. */
  onScreenTouch?: (event: GestureResponderEvent) => void;
}
