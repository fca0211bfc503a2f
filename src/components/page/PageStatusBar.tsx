/*
 * Sets a page's status bar and, on Android, lays a shade as tall as the bar over the top of the
 * page.
 */
import { StatusBar, View, type StatusBarProps, type StatusBarStyle } from 'react-native';
import * as Theme from '../theme/Theme';

interface Props {
  barStyle?: StatusBarStyle;
  statusBarProps?: StatusBarProps;
}

const hasAndroidBar = !Theme.isIOS && Theme.TOP_OFFSET > 0;

/** Android's status icons are always white, and the page extends below them: so they get a dark background. */
export const PageStatusBar = ({ barStyle = 'dark-content', statusBarProps }: Props) => {
  // `statusBarProps` comes last and wins. On Android the `barStyle` prop has no effect, but
  // 'dark-content' inside `statusBarProps` still applies and removes the shade, which is decided
  // from the merged result.
  const bar: StatusBarProps = { barStyle: Theme.isIOS ? barStyle : 'light-content', ...statusBarProps };
  return (
    <>
      <StatusBar {...bar} />
      {hasAndroidBar && bar.barStyle === 'light-content' && !bar.hidden && (
        <View pointerEvents="none" style={styles.shade} />
      )}
    </>
  );
};

const styles = Theme.createStyle({
  shade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: Theme.TOP_OFFSET,
    zIndex: 100001,
    backgroundColor: Theme.mask_color,
  },
});
