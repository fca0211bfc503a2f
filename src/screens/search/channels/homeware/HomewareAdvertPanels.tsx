import { View } from 'react-native';
import { SkeletonPage } from '@/components/skeleton/Skeleton';
import * as Theme from '@/components/theme/Theme';
import { ESite } from '@/framework/config/enums/sites';
import type { HomewareShopAdvert } from './fetchAdListHomewear';
import { HomewareShopPairSwiper, PAIRS_HEIGHT } from './HomewareShopPairSwiper';
import { HomewareShopTabsPanel, TABS_PANEL_HEIGHT, WaitingTabsPanel } from './HomewareShopTabsPanel';

const SPACE = 8;

/** Of every six stalls the first four have tabs, the others share pages. */
const hasTab = (_stall: HomewareShopAdvert, index: number): boolean => index % 6 < 4;

const heightOf = (hasPairs: boolean): number =>
  SPACE + TABS_PANEL_HEIGHT + SPACE + (hasPairs ? PAIRS_HEIGHT + SPACE : 0);

export const advertPanelHeight = (data: readonly HomewareShopAdvert[]): number => heightOf(!data.every(hasTab));

/** The flagship stalls of the channel. */
export const HomewareAdvertPanels = ({ data }: { data: readonly HomewareShopAdvert[] }) => {
  const others = data.filter((stall, index) => !hasTab(stall, index));
  return (
    <View style={styles.panels}>
      <HomewareShopTabsPanel data={data.filter(hasTab)} />
      {others.length > 0 && <HomewareShopPairSwiper data={others} />}
    </View>
  );
};

/** The placeholder of both panels. Only Chaoshan, where these goods are made, has enough stalls for the second. */
export const waitingPanels = (site: number) => {
  const hasPairs = site === ESite.CS;
  const content = (
    <SkeletonPage style={styles.panels}>
      <WaitingTabsPanel />
      {hasPairs && <View style={styles.pairs} />}
    </SkeletonPage>
  );
  return { height: heightOf(hasPairs), content };
};

const styles = Theme.createStyle({
  pairs: { height: PAIRS_HEIGHT, borderRadius: 8, backgroundColor: Theme.color_background },
  panels: { gap: SPACE, paddingVertical: SPACE, paddingHorizontal: 8, backgroundColor: Theme.color_background_gray },
});
