/*
 * Draws the last row of a paged list from two flags. While `loading` is set a spinner grows in,
 * once `allLoaded` is set a closing text takes its place, and with neither nothing is rendered.
 * `Loader` mounts anew for each loading phase, so its growth runs again every time, and it leaves
 * the spinner itself to `LoadingScreen`.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '../overlay/motion';
import * as Theme from '../theme/Theme';
import { LoadingScreen } from './LoadingScreen';

export interface FooterIndicatorProps {
  loading?: boolean;
  allLoaded?: boolean;
  allLoadedInfo?: string;
  allLoadedInfoStyle?: StyleProp<TextStyle>;
  allLoadedWrapperStyle?: StyleProp<ViewStyle>;
  /** "dark" for lists on dark pages. */
  theme?: string;
  forceNormalLoading?: boolean;
  info?: string;
}

/**
 * The last control value, 1.275, lies above 1, so the row stretches a little past its full height
 * before it settles at 1.
 */
const overshoot = Easing.bezier(0.175, 0.885, 0.32, 1.275);

const Loader = ({ info, forceNormalLoading }: Pick<FooterIndicatorProps, 'info' | 'forceNormalLoading'>) => {
  // Created once per mount. A new value in each render would restart the effect, which depends on
  // it.
  const [scaleY] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growth = Animated.timing(scaleY, {
      toValue: 1,
      duration: 200,
      easing: overshoot,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    });
    growth.start();
    return () => growth.stop();
  }, [scaleY]);
  return (
    <Animated.View style={[styles.loader, { transform: [{ scaleY }] }]}>
      <LoadingScreen type="footer" loadingInfo={info} forceNormalLoading={forceNormalLoading} />
    </Animated.View>
  );
};

/** The footer of a paged list: loading more, or the end. */
export const FooterIndicator = (props: FooterIndicatorProps) => {
  const { loading, allLoaded, allLoadedInfo = '已经到底了哦~', theme, forceNormalLoading, info } = props;
  // Loading is tested first, so the spinner wins when both flags are set.
  if (loading) return <Loader info={info} forceNormalLoading={forceNormalLoading} />;
  if (!allLoaded) return null;
  return (
    <View style={[styles.end, props.allLoadedWrapperStyle]}>
      <Text style={[styles.endText, theme === 'dark' && styles.endTextOnDark, props.allLoadedInfoStyle]}>
        {allLoadedInfo}
      </Text>
    </View>
  );
};

const styles = Theme.createStyle({
  loader: { width: '100%' },
  end: { width: '100%', height: 56, alignItems: 'center', justifyContent: 'center' },
  endText: { fontSize: 14, color: '#333' },
  endTextOnDark: { color: '#EAEAEA' },
});
