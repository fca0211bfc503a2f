import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useId } from 'react';
import { captureBackKey } from './captureBackKey';

interface Props {
  /** Its key in `Navigator.customBackHandler`. */
  name?: string;
  onPress: () => unknown;
}

/** While mounted on the visible screen, makes the phone's back button call `onPress` instead of closing the screen. */
export const BackKey = ({ name, onPress }: Props) => {
  const id = useId();
  const key = name ?? id;
  const navigation = useContext(NavigationContext);
  const press = useEffectEvent(onPress);

  useEffect(() => {
    let releaseKey: (() => void) | undefined;
    const capture = (): void => {
      releaseKey ??= captureBackKey(key, () => press(), '');
    };
    const release = (): void => {
      releaseKey?.();
      releaseKey = undefined;
    };
    if (navigation?.isFocused() !== false) capture();
    const stops = [navigation?.addListener('focus', capture), navigation?.addListener('blur', release), release];
    return () => stops.forEach((stop) => stop?.());
  }, [key, navigation]);

  return null;
};
