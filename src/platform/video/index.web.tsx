import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { normalizeUrl } from '../http/normalizeUrl';
import { attachSource } from './attachSource';
import type { VideoView as VideoViewType } from './types';

export type * from './types';

const FITS = { contain: 'contain', cover: 'cover', stretch: 'fill' } as const;

/** By `MediaError.code`. */
const REASONS = ['', 'aborted', 'network', 'decode', 'not supported'];

/** A page may not make a sound before its first touch: until then the video plays silently. */
const play = async (video: HTMLVideoElement): Promise<void> => {
  try {
    await video.play();
  } catch (error) {
    if (!(error instanceof Error) || error.name !== 'NotAllowedError' || video.muted) return;
    video.muted = true;
    document.addEventListener('pointerup', () => (video.muted = video.dataset.muted === 'true'), { once: true });
    await video.play().catch(() => undefined);
  }
};

/**
 * Paused neither by the app nor by the browser's own controls, but by a headset, say. A video whose source is being
 * replaced has none.
 */
const isInterrupted = (video: HTMLVideoElement): boolean =>
  video.paused && !video.ended && video.hasAttribute('src') && document.fullscreenElement !== video;

const bufferedUntil = ({ buffered }: HTMLVideoElement): number =>
  buffered.length ? buffered.end(buffered.length - 1) : 0;

export const VideoView = ((props) => {
  const { ref, source, paused = false, muted = false, volume = 1, rate = 1, resizeMode = 'contain', style } = props;
  const element = useRef<HTMLVideoElement>(null);
  const latest = useRef(props);
  latest.current = props;

  useEffect(() => {
    const video = element.current;
    if (!video || !source.uri) return undefined;
    return attachSource(video, normalizeUrl(source.uri), (extra) => latest.current.onError?.({ error: { extra } }));
  }, [source.uri]);

  useEffect(() => {
    const video = element.current;
    if (!video) return;
    video.volume = volume;
    video.muted = muted;
    video.dataset.muted = String(muted);
    video.defaultPlaybackRate = rate;
    video.playbackRate = rate;
  }, [volume, muted, rate]);

  useEffect(() => {
    const video = element.current;
    if (paused) video?.pause();
    else if (video) void play(video);
  }, [paused, source.uri]);

  useImperativeHandle(
    ref,
    () => ({
      seek: (seconds) => {
        if (element.current) element.current.currentTime = seconds;
      },
      presentFullscreenPlayer: async () => element.current?.requestFullscreen(),
      dismissFullscreenPlayer: async () => {
        if (document.fullscreenElement === element.current) await document.exitFullscreen();
      },
    }),
    [],
  );

  // React has no prop for this event.
  useEffect(() => {
    const video = element.current;
    const onFullscreenChange = (): void => {
      if (!video) return;
      video.controls = document.fullscreenElement === video;
      if (!video.controls) latest.current.onFullscreenPlayerDidDismiss?.({ isPlaying: !video.paused });
    };
    video?.addEventListener('fullscreenchange', onFullscreenChange);
    return () => video?.removeEventListener('fullscreenchange', onFullscreenChange);
  }, []);

  const reportProgress = (video: HTMLVideoElement): void =>
    props.onProgress?.({
      currentTime: video.currentTime,
      playableDuration: bufferedUntil(video),
      seekableDuration: video.duration,
    });

  return (
    <View style={style}>
      <video
        ref={element}
        playsInline
        preload="auto"
        onLoadStart={props.onLoadStart}
        onLoadedMetadata={({ currentTarget }) => {
          // Setting a new address cancels a `play()` that came just before.
          if (!paused && currentTarget.paused) void play(currentTarget);
          props.onLoad?.({ duration: currentTarget.duration });
        }}
        onLoadedData={props.onReadyForDisplay}
        onPause={({ currentTarget }) => {
          if (!latest.current.paused && isInterrupted(currentTarget)) props.onInterrupt?.();
        }}
        onWaiting={() => props.onBuffer?.({ isBuffering: true })}
        onCanPlay={() => props.onBuffer?.({ isBuffering: false })}
        onTimeUpdate={({ currentTarget }) => reportProgress(currentTarget)}
        onEnded={({ currentTarget }) => {
          props.onEnd?.();
          if (latest.current.repeat && !latest.current.paused) void play(currentTarget);
        }}
        onError={({ currentTarget }) =>
          props.onError?.({ error: { extra: REASONS[currentTarget.error?.code ?? 0] ?? '' } })
        }
        style={{ display: 'block', width: '100%', height: '100%', objectFit: FITS[resizeMode] }}
      />
    </View>
  );
}) satisfies VideoViewType;
