import { requireOptionalNativeModule } from 'expo';
import type { VideoPlayer } from 'expo-video';
import { useEffect } from 'react';

interface Headphones {
  addListener: (event: 'onUnplugged', listener: () => void) => { remove: () => void };
}

/** `modules/headphones`, on Android only: iPhones pause by themselves. */
const headphones = requireOptionalNativeModule<Headphones>('Headphones');

/** Otherwise the video would go on aloud. */
export const usePauseWhenUnplugged = (player: VideoPlayer): void =>
  useEffect(() => {
    const subscription = headphones?.addListener('onUnplugged', () => player.pause());
    return () => subscription?.remove();
  }, [player]);
