import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useId } from 'react';
import { takeBackKey } from './takeBackKey';

/** While it stands on the screen in sight, the phone's back key does this instead of leaving the screen. */
export const BackKey = ({ onPress }: { onPress: () => void }) => {
  const name = useId();
  const navigation = useContext(NavigationContext);
  const press = useEffectEvent(onPress);

  useEffect(() => {
    let release: (() => void) | undefined;
    const take = (): void => {
      release ??= takeBackKey(name, () => press());
    };
    const giveBack = (): void => {
      release?.();
      release = undefined;
    };
    if (navigation?.isFocused() !== false) take();
    const stops = [navigation?.addListener('focus', take), navigation?.addListener('blur', giveBack), giveBack];
    return () => stops.forEach((stop) => stop?.());
  }, [name, navigation]);

  return null;
};
