import { useEffect, useState } from 'react';
import { lazyView, type LazyModule, type LazyView } from '../../components/base/lazyView';
import { CommonHeader } from '../../components/page/CommonHeader';
import { LoadingScreen } from '../../components/page/LoadingScreen';
import { Placeholder } from '../../components/page/Placeholder';
import { Screen } from '../../components/page/Screen';
import { Navigator } from '../navigation/Navigator';

export type LazyScreen = LazyView<object>;

/** The screen itself says that it waits for its data: before that, only code that takes long is worth a word. */
const PATIENCE = 1000;

/** A tab has nothing to go back to. */
const hasWayBack = (): boolean => (Navigator.getNavigationState().routes?.length ?? 0) > 1;

/** The ground of a screen whose code is on its way, with the way back where it stays. */
const Opening = () => {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Screen>
      {hasWayBack() && <CommonHeader untransparent />}
      {isLong && <LoadingScreen />}
    </Screen>
  );
};

/** A screen whose code comes when it is first opened or preloaded. */
export const lazyScreen = (load: () => Promise<LazyModule>): LazyScreen =>
  lazyView(load as () => Promise<LazyModule<object>>, {
    waiting: <Opening />,
    failed: (retry) => (
      <Screen headerTitle="加载失败" headerProps={{ backIconHide: !hasWayBack() }}>
        <Placeholder type="networking" buttonOnPress={retry} />
      </Screen>
    ),
  });
