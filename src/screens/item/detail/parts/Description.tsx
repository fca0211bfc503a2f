import { View, type LayoutChangeEvent } from 'react-native';
import { SkeletonBlock, SkeletonPage } from '../../../../components/skeleton/Skeleton';
import * as Theme from '../../../../components/theme/Theme';
import type { GoodsPage } from '../GoodsPage';
import { ItemDescTabs, type ItemDescTabsProps } from './ItemDescTabs';
import { ItemDescView } from './ItemDescView';
import { CloudDiskBlock } from './CloudDiskBlock';
import { DescFailure } from './DescFailure';

interface Props extends ItemDescTabsProps {
  page: GoodsPage;
  onReload: () => Promise<void>;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** The end of the page: what the stall wrote about the goods. */
export const Description = ({ page, tabBarIndex, changeTabBarIndex, onReload, onLayout }: Props) => {
  const { cloudDiskInfo, loading, loadDescDataFailed, itemSpecList, itemDescFull } = page;
  return (
    <>
      <View style={styles.tabs}>
        <ItemDescTabs {...{ tabBarIndex, changeTabBarIndex }} />
      </View>
      {tabBarIndex === 0 && cloudDiskInfo?.link && <CloudDiskBlock {...cloudDiskInfo} />}
      {loadDescDataFailed && tabBarIndex === 0 ? (
        <DescFailure onReload={onReload} />
      ) : (
        <ItemDescView {...{ itemSpecList, itemDescFull, tabBarIndex, onLayout }} />
      )}
      {loading && tabBarIndex === 0 && itemDescFull === undefined && (
        <SkeletonPage>
          <SkeletonBlock style={styles.picture} />
        </SkeletonPage>
      )}
    </>
  );
};

const styles = Theme.createStyle({
  tabs: { marginTop: 8 },
  picture: { width: Theme.SCREEN_WIDTH, height: Theme.SCREEN_WIDTH, borderRadius: 0 },
});
