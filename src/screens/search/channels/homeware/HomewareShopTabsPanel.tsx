import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Skeleton, SkeletonBlock } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import { useTurns } from '@/components/swiper/useTurns';
import { TabPages } from '@/components/tabs/TabPages';
import { TabRow } from '@/components/tabs/TabRow';
import { TabSet } from '@/components/tabs/TabSet';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { AdvertGoods } from './AdvertGoods';
import type { HomewareShopAdvert } from './fetchAdListHomewear';

const GOODS_WIDTH = (Theme.SCREEN_WIDTH - 56) / 4;
const SHOWN = 4;
const AUTOPLAY_INTERVAL = 5000;

export const TABS_PANEL_HEIGHT = GOODS_WIDTH + 97;

/** A tab for each stall. They change automatically, but not while the user scrolls them. */
export const HomewareShopTabsPanel = ({ data }: { data: readonly HomewareShopAdvert[] }) => {
  const panel = useRef<View>(null);
  const [current, setCurrent] = useState(0);
  const [isDragged, setIsDragged] = useState(false);
  const shown = Math.min(current, data.length - 1);

  useTurns({
    view: () => panel.current,
    every: isDragged || data.length < 2 ? undefined : AUTOPLAY_INTERVAL,
    page: shown,
    turn: () => setCurrent((shown + 1) % data.length),
  });

  const press = (index: number): void => {
    if (index === shown) Navigator.to('ROUTES_SHOP_DETAIL', { id: data[index]?.shopId ?? 0 });
    else setCurrent(index);
  };
  return (
    <View ref={panel} style={styles.panel}>
      <Text style={styles.title}>旗舰好店</Text>
      <TabSet
        tabs={data.map(({ shopId, shopName }) => ({ key: String(shopId), label: shopName }))}
        index={shown}
        onChange={setCurrent}
      >
        <TabRow
          showUnderline={false}
          onPress={press}
          onScrollBeginDrag={() => setIsDragged(true)}
          onScrollEndDrag={() => setIsDragged(false)}
          style={styles.bar}
          contentContainerStyle={styles.tabs}
          itemStyle={styles.tab}
          itemTextStyle={styles.name}
          itemActiveTextStyle={styles.activeName}
        />
        <TabPages>
          {data.map(({ shopId, goods }) => (
            <View key={shopId} style={styles.goods}>
              {goods.slice(0, SHOWN).map((one) => (
                <AdvertGoods key={one.gid} goods={one} width={GOODS_WIDTH} />
              ))}
            </View>
          ))}
        </TabPages>
      </TabSet>
    </View>
  );
};

export const WaitingTabsPanel = () => (
  <View style={styles.panel}>
    <Skeleton>
      <SkeletonLine weights={20} style={styles.title} />
      <SkeletonLine weights={24} style={styles.waitingBar} />
      <View style={styles.goods}>
        {Array.from({ length: SHOWN }, (_, index) => (
          <SkeletonBlock key={index} style={styles.waitingPicture} />
        ))}
      </View>
    </Skeleton>
  </View>
);

const styles = Theme.createStyle({
  panel: {
    height: TABS_PANEL_HEIGHT,
    paddingTop: 8,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  title: {
    height: 20,
    marginBottom: 8,
    marginLeft: 8,
    fontSize: 15,
    lineHeight: 20,
    fontWeight: '700',
    color: Theme.color_theme_darker,
  },
  // Higher than its tabs, to enlarge the touch area.
  bar: { height: 36, flexGrow: 0, marginTop: -6 },
  tabs: { alignItems: 'center' },
  tab: {
    height: 24,
    marginLeft: 8,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: Theme.companions.chip_fill,
  },
  name: { fontSize: 12, lineHeight: 24, color: Theme.color_base },
  activeName: { fontWeight: '600', color: Theme.color_theme },
  goods: { flexDirection: 'row', gap: 8, paddingHorizontal: 8 },
  waitingBar: { height: 24, marginLeft: 8, marginBottom: 6 },
  waitingPicture: { width: GOODS_WIDTH, height: GOODS_WIDTH, borderRadius: 8 },
});
