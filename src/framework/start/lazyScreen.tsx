import { useEffect, useState } from 'react';
import { Image, View } from 'react-native';
import { lazyView, type LazyModule, type LazyView } from '../../components/base/lazyView';
import { CommonHeader } from '../../components/page/CommonHeader';
import { LoadingScreen } from '../../components/page/LoadingScreen';
import { Placeholder } from '../../components/page/Placeholder';
import { Screen } from '../../components/page/Screen';
import * as Theme from '../../components/theme/Theme';
import { Navigator } from '../navigation/Navigator';
import type { FirstLook } from './firstLooks';

export type LazyScreen = LazyView<object>;

/** The screen itself says that it waits for its data: before that, only code that takes long is worth a word. */
const PATIENCE = 1000;

/** A tab has nothing to go back to. */
const hasWayBack = (): boolean => (Navigator.getNavigationState().routes?.length ?? 0) > 1;

/** The ground and the head of a screen whose code is on its way, with the way back where it stays. */
const Opening = ({ ground, head, headHeight, picture, title, signs }: FirstLook) => {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Screen barStyle={head && !signs ? 'light-content' : undefined} style={ground ? { backgroundColor: ground } : null}>
      {head && (
        <View style={[styles.head, { backgroundColor: head }, headHeight ? { height: headHeight } : null]}>
          {picture && <Image source={picture} aria-hidden style={styles.picture} />}
        </View>
      )}
      {hasWayBack() && <CommonHeader untransparent={!head} title={title} backIconColor={signs} />}
      {isLong && <LoadingScreen />}
    </Screen>
  );
};

/** A screen whose code comes when it is first opened or preloaded. */
export const lazyScreen = (load: () => Promise<LazyModule>, look: FirstLook = {}): LazyScreen =>
  lazyView(load as () => Promise<LazyModule<object>>, {
    waiting: <Opening {...look} />,
    failed: (retry) => (
      <Screen headerTitle="加载失败" headerProps={{ backIconHide: !hasWayBack() }}>
        <Placeholder type="networking" buttonOnPress={retry} />
      </Screen>
    ),
  });

const styles = Theme.createStyle({
  head: { position: 'absolute', top: 0, left: 0, right: 0, height: 44 + Theme.TOP_OFFSET, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
