import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView as PhoneVideoView, type VideoContentFit } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { VideoView as VideoViewType } from './types';

export type * from './types';

const FITS = { contain: 'contain', cover: 'cover', stretch: 'fill' } satisfies Record<string, VideoContentFit>;

export const VideoView = ((props) => {
  const { ref, source, paused = false, muted = false, volume = 1, rate = 1, repeat = false } = props;
  const { resizeMode = 'contain', playInBackground = false } = props;
  const view = useRef<PhoneVideoView>(null);
  const hasEnded = useRef(false);
  const player = useVideoPlayer({ uri: source.uri }, (made) => {
    made.timeUpdateEventInterval = 0.25;
  });

  useEffect(() => {
    player.loop = repeat;
    player.muted = muted;
    player.volume = volume;
    player.playbackRate = rate;
    player.staysActiveInBackground = playInBackground;
  }, [player, repeat, muted, volume, rate, playInBackground]);

  useEffect(() => {
    if (paused) return player.pause();
    // The phone's players stay at the end where they are told to play on.
    if (hasEnded.current) player.currentTime = 0;
    hasEnded.current = false;
    player.play();
  }, [player, paused]);

  useImperativeHandle(
    ref,
    () => ({
      seek: (seconds) => {
        hasEnded.current = false;
        player.currentTime = seconds;
      },
      presentFullscreenPlayer: async () => view.current?.enterFullscreen(),
      dismissFullscreenPlayer: async () => view.current?.exitFullscreen(),
    }),
    [player],
  );

  const tellStart = useEffectEvent(() => props.onLoadStart?.());
  useEffect(() => tellStart(), [player]);

  useEventListener(player, 'sourceLoad', ({ duration }) => props.onLoad?.({ duration }));
  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'error') props.onError?.({ error: { extra: error?.message ?? '' } });
    else props.onBuffer?.({ isBuffering: status === 'loading' });
  });
  useEventListener(player, 'timeUpdate', ({ currentTime, bufferedPosition }) =>
    props.onProgress?.({ currentTime, playableDuration: bufferedPosition, seekableDuration: player.duration }),
  );
  useEventListener(player, 'playToEnd', () => {
    hasEnded.current = !player.loop;
    props.onEnd?.();
  });

  return (
    <PhoneVideoView
      ref={view}
      player={player}
      nativeControls={false}
      contentFit={FITS[resizeMode]}
      // The other kind of surface doesn't move and fade with the views around it.
      surfaceType="textureView"
      onFirstFrameRender={props.onReadyForDisplay}
      onFullscreenExit={() => props.onFullscreenPlayerDidDismiss?.({ isPlaying: player.playing })}
      style={props.style}
    />
  );
}) satisfies VideoViewType;
