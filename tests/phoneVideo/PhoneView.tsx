import type { VideoViewProps } from 'expo-video';
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { setInForeground } from './appState';
import { phone, type PhonePlayer } from './PhonePlayer';
import { later } from './timers';

interface Props extends Omit<VideoViewProps, 'player'> {
  ref?: Ref<unknown>;
  player: PhonePlayer;
}

/** People press the button for it in the phone's own controls. */
export let leaveFullScreen = (): Promise<void> => Promise.resolve();

/** The view of expo-video. Android's full screen is an activity of its own: the app's counts as in the background. */
export const PhoneView = ({ ref, player, onFullscreenEnter, onFullscreenExit }: Props) => {
  const [isFullscreen, setFullscreen] = useState(false);
  const isThere = useRef(false);
  useImperativeHandle(ref, () => {
    const show = (isShown: boolean): Promise<void> =>
      new Promise((resolve) => {
        later(() => {
          resolve();
          if (isThere.current === isShown) return;
          isThere.current = isShown;
          if (phone.system === 'android') setInForeground(!isShown);
          else if (!isShown && player.playing) {
            // It stops on its way back into the page.
            player.pause();
            later(player.play, 50);
          }
          setFullscreen(isShown);
          // Its event comes after that of the app's state.
          later(() => (isShown ? onFullscreenEnter?.() : onFullscreenExit?.()), 20);
        });
      });
    leaveFullScreen = () => show(false);
    return { enterFullscreen: () => show(true), exitFullscreen: leaveFullScreen };
  });
  return <div data-testid={isFullscreen ? 'full screen' : 'video'} title={player.uri} />;
};
