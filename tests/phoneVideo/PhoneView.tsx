import type { VideoViewProps } from 'expo-video';
import { useImperativeHandle, useState, type Ref } from 'react';
import { phone, type PhonePlayer } from './PhonePlayer';

interface Props extends Omit<VideoViewProps, 'player'> {
  ref?: Ref<unknown>;
  player: PhonePlayer;
}

/** As `AppState` hears it. */
const setInForeground = (isInForeground: boolean): void => {
  const value = isInForeground ? 'visible' : 'hidden';
  Object.defineProperty(document, 'visibilityState', { value, configurable: true });
  document.dispatchEvent(new Event('visibilitychange'));
};

/** People press the button for it in the phone's own controls. */
export let leaveFullScreen = (): Promise<void> => Promise.resolve();

/** The view of expo-video. Android's full screen is an activity of its own: the app's counts as in the background. */
export const PhoneView = ({ ref, player, onFullscreenEnter, onFullscreenExit }: Props) => {
  const [isFullscreen, setFullscreen] = useState(false);
  useImperativeHandle(ref, () => {
    const show = (isShown: boolean): Promise<void> =>
      new Promise((resolve) => {
        setTimeout(() => {
          if (phone.system === 'android') setInForeground(!isShown);
          else if (!isShown && player.playing) {
            // It stops on its way back into the page.
            player.pause();
            setTimeout(player.play, 50);
          }
          setFullscreen(isShown);
          // Its event comes after that of the app's state.
          setTimeout(() => (isShown ? onFullscreenEnter?.() : onFullscreenExit?.()), 20);
          resolve();
        }, 0);
      });
    leaveFullScreen = () => show(false);
    return { enterFullscreen: () => show(true), exitFullscreen: leaveFullScreen };
  });
  return <div data-testid={isFullscreen ? 'full screen' : 'video'} title={player.uri} />;
};
