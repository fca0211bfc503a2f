import { useContext, useEffect, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import * as Theme from '../theme/Theme';
import { BottomTabBarLayoutContext } from './BottomTabBarLayoutContext';
import { TabRow, type TabRowProps } from './TabRow';

const RETRY = 100;

/** The main screen's bar. It makes room for Android's keyboard and tells the pages above where it stands. */
export const BottomTabBar = (props: TabRowProps) => {
  const { updateLayout } = useContext(BottomTabBarLayoutContext);
  const [isShown, setShown] = useState(true);
  const bar = useRef<View>(null);
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (Theme.isIOS) return undefined;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setShown(false)),
      Keyboard.addListener('keyboardDidHide', () => setShown(true)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);

  const measure = (): void => {
    clearTimeout(retry.current);
    bar.current?.measureInWindow((x, y, width, height) => {
      if (!bar.current) return;
      if (x || y || width || height) updateLayout?.({ x, y, width, height });
      // Not placed yet.
      else retry.current = setTimeout(measure, RETRY);
    });
  };
  useEffect(() => () => clearTimeout(retry.current), []);

  return (
    <View ref={bar} collapsable={false} onLayout={measure}>
      {isShown && <TabRow {...props} />}
    </View>
  );
};
