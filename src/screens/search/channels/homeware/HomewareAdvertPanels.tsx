import { View } from 'react-native';
import { SkeletonPage } from '../../../../components/skeleton/Skeleton';
import * as Theme from '../../../../components/theme/Theme';
import type { HomewareShopAdvert } from './fetchAdListHomewear';
import { HomewareShopPairSwiper, PAIRS_HEIGHT } from './HomewareShopPairSwiper';
import { HomewareShopTabsPanel, TABS_PANEL_HEIGHT, WaitingTabsPanel } from './HomewareShopTabsPanel';

const SPACE = 8;

/** Of every six stalls the first four have tabs, the others share pages. */
const hasTab = (_stall: HomewareShopAdvert, place: number): boolean => place % 6 < 4;

export const advertPanelHeight = (data: readonly HomewareShopAdvert[]): number =>
  SPACE + TABS_PANEL_HEIGHT + SPACE + (data.every(hasTab) ? 0 : PAIRS_HEIGHT + SPACE);

/** The flagship stalls of the channel. */
export const HomewareAdvertPanels = ({ data }: { data: readonly HomewareShopAdvert[] }) => {
  const others = data.filter((stall, place) => !hasTab(stall, place));
  return (
    <View style={styles.panels}>
      <HomewareShopTabsPanel data={data.filter(hasTab)} />
      {others.length > 0 && <HomewareShopPairSwiper data={others} />}
    </View>
  );
};

/** Keeps their place. */
export const WaitingPanels = () => (
  <SkeletonPage style={styles.panels}>
    <WaitingTabsPanel />
  </SkeletonPage>
);

const styles = Theme.createStyle({
  panels: { gap: SPACE, paddingVertical: SPACE, paddingHorizontal: 8, backgroundColor: Theme.color_background_gray },
});
