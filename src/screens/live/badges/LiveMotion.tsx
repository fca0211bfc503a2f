import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { Lottie, type LottieAnimation, type LottiePlayer } from '@/platform/lottie';

interface Props {
  source: LottieAnimation;
  style?: StyleProp<ViewStyle>;
}

/** A badge's endless animation. iOS stops it in the background and doesn't resume it by itself. */
export const LiveMotion = ({ source, style }: Props) => {
  const player = useRef<LottiePlayer>(null);
  const isActive = (useStored(STATEKEYS.APP_STATE) ?? 'active') === 'active';
  useEffect(() => {
    if (Theme.isIOS && isActive) player.current?.play();
  }, [isActive]);
  return <Lottie ref={player} source={source} isLooping isPlaying style={style} />;
};
