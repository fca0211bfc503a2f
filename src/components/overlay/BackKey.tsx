import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useId } from 'react';
import { captureBackKey } from './captureBackKey';

/** While it stands on the screen in sight, the phone's back key does this instead of leaving the screen. */
export const BackKey = ({ onPress }: { onPress: () => void }) => {
  const name = useId();
  const navigation = useContext(NavigationContext);
  const press = useEffectEvent(onPress);

  useEffect(() => {
    let releaseKey: (() => void) | undefined;
    const capture = (): void => {
      releaseKey ??= captureBackKey(name, () => press());
    };
    const release = (): void => {
      releaseKey?.();
      releaseKey = undefined;
    };
    if (navigation?.isFocused() !== false) capture();
    const stops = [navigation?.addListener('focus', capture), navigation?.addListener('blur', release), release];
    return () => stops.forEach((stop) => stop?.());
  }, [name, navigation]);

  return null;
};
