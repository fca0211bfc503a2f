import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { AppState } from 'react-native';

export interface BackgroundPlayback {
  playInBackground?: boolean;
  /** Keeps playing while the phone shows a call or a system panel over the app. */
  playWhenInactive?: boolean;
}

/** Whether the surrounding screen is on top and the app in the foreground. Overlays belong to no screen. */
export const useIsInForeground = ({
  playInBackground = false,
  playWhenInactive = false,
}: BackgroundPlayback): boolean => {
  const navigation = useContext(NavigationContext);
  const [isOnTop, setOnTop] = useState(() => navigation?.isFocused() ?? true);
  const [appState, setAppState] = useState(AppState.currentState);

  useEffect(() => {
    const stops = [
      navigation?.addListener('focus', () => setOnTop(true)),
      navigation?.addListener('blur', () => setOnTop(false)),
    ];
    return () => stops.forEach((stop) => stop?.());
  }, [navigation]);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', setAppState);
    return () => subscription.remove();
  }, []);

  if (!isOnTop) return false;
  if (appState === 'background') return playInBackground;
  return appState !== 'inactive' || playWhenInactive || playInBackground;
};
