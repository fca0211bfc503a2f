import { lazyView, type LazyModule, type LazyView } from '../../components/base/lazyView';
import { LoadingScreen } from '../../components/page/LoadingScreen';
import { Placeholder } from '../../components/page/Placeholder';
import { Screen } from '../../components/page/Screen';
import { Navigator } from '../navigation/Navigator';

export type LazyScreen = LazyView<object>;

/** A tab has nothing to go back to. */
const hasWayBack = (): boolean => (Navigator.getNavigationState().routes?.length ?? 0) > 1;

/** A screen whose code comes when it is first opened or preloaded. */
export const lazyScreen = (load: () => Promise<LazyModule>): LazyScreen =>
  lazyView(load as () => Promise<LazyModule<object>>, {
    waiting: <LoadingScreen type="screen" />,
    failed: (retry) => (
      <Screen headerTitle="加载失败" headerProps={{ backIconHide: !hasWayBack() }}>
        <Placeholder type="networking" buttonOnPress={retry} />
      </Screen>
    ),
  });
