import { use, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { BottomTabBarLayoutContext } from '../../components/tabbar/BottomTabBarLayoutContext';
import type { Place } from '../guidance/CoachMark';
import { measureOnScreen } from '../guidance/measureOnScreen';

const LOOK = 100;
/** So many equal looks in a row mean that nobody is scrolling. */
const STILL = 5;
/** Further up a legend lies below the page's head. */
const TOP = 200;

/** Watches a chart's legend, and explains it once it stands still between the head and the tab bar. */
export const useLegendTip = (check: (place: Place) => void) => {
  const legend = useRef<View>(null);
  const { layout: tabBar } = use(BottomTabBarLayoutContext);
  const tabBarTop = tabBar?.y;
  useEffect(() => {
    if (tabBarTop === undefined) return undefined;
    let last = 0;
    let looks = 0;
    const look = (): void => {
      if (!legend.current) return;
      measureOnScreen(legend.current, (place) => {
        const { top, height } = place;
        looks = top === last ? looks + 1 : 0;
        last = top;
        if (looks < STILL || top <= TOP || top + height >= tabBarTop) return;
        clearInterval(timer);
        check(place);
      });
    };
    const timer = setInterval(look, LOOK);
    return () => clearInterval(timer);
  }, [tabBarTop, check]);
  return legend;
};
