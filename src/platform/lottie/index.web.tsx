import type { AnimationItem } from 'lottie-web';
import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { observeVisibility } from '../visibility';
import { fetchPlayer } from './fetchPlayer';
import { tint } from './tint';
import type { Lottie as LottieType } from './types';

export type * from './types';

interface PlaybackState {
  /** Undefined for the resting frame: the first one of a loop, else the last. */
  frame?: number;
  isRunning: boolean;
}

const isMotionReduced = (): boolean => matchMedia('(prefers-reduced-motion: reduce)').matches;

const goTo = (animation: AnimationItem, { frame, isRunning }: PlaybackState): void => {
  const rest = animation.loop ? 0 : animation.totalFrames - 1;
  const shouldRest = !isRunning || (isMotionReduced() && !animation.loop);
  if (shouldRest) animation.goToAndStop(isRunning ? rest : (frame ?? rest), true);
  else animation.goToAndPlay(frame ?? 0, true);
};

export const Lottie = (({
  ref,
  source,
  colour,
  isLooping = false,
  isPlaying = false,
  progress,
  speed = 1,
  placeholder,
  style,
}) => {
  const box = useRef<View>(null);
  const animation = useRef<AnimationItem>(undefined);
  const playback = useRef<PlaybackState>({ isRunning: isPlaying });
  const [isReady, setReady] = useState(false);
  /**
   * The spinner at the end of a long list would cost as much while off-screen, and mostly the next rows arrive before
   * it is reached.
   */
  const [isSeen, setSeen] = useState(false);

  useEffect(() => observeVisibility(box.current, setSeen), []);
  useEffect(() => {
    if (!isSeen) return undefined;
    let isGone = false;
    fetchPlayer().then(
      (player) => {
        if (isGone) return;
        animation.current = player.loadAnimation({
          container: box.current as unknown as Element,
          renderer: 'svg',
          loop: isLooping,
          autoplay: false,
          // The player modifies the object that it is given.
          animationData: colour ? tint(source, colour) : structuredClone(source),
        });
        goTo(animation.current, playback.current);
        setReady(true);
      },
      (error: unknown) => console.log('动画播放器加载失败', error),
    );
    return () => {
      isGone = true;
      const old = animation.current;
      if (!old) return;
      // The next animation continues at the same frame.
      playback.current = { frame: old.currentFrame, isRunning: !old.isPaused };
      old.destroy();
      animation.current = undefined;
    };
  }, [source, colour, isLooping, isSeen]);

  const start = useCallback((next: PlaybackState): void => {
    playback.current = next;
    if (animation.current) goTo(animation.current, next);
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      play: () => start({ frame: 0, isRunning: true }),
      reset: () => start({ frame: 0, isRunning: false }),
    }),
    [start],
  );
  useEffect(() => {
    if (progress !== undefined) start({ frame: progress * source.op, isRunning: false });
  }, [progress, source, start]);
  useEffect(() => animation.current?.setSpeed(speed), [speed, isReady]);

  return (
    <View style={style}>
      <View ref={box} style={styles.fill} />
      {isSeen && !isReady && placeholder && <View style={[styles.fill, styles.standIn]}>{placeholder}</View>}
    </View>
  );
}) satisfies LottieType;

const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  standIn: { alignItems: 'center', justifyContent: 'center' },
});
