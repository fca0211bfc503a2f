import { useRef, useState } from 'react';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { menuHeader } from '@/components/header/menuHeader';
import { Screen } from '@/components/page/Screen';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import { DropDownMenu } from '@/filters/bar/DropDownMenu';
import type { FilterMap } from '@/filters/FilterPanel';
import type { AdBuyRecord } from '@/framework/api/records/points';
import { Navigator } from '@/framework/navigation/Navigator';
import type { LongListRef } from '@/parts/list/LongList';
import { PagedList } from '@/parts/list/PagedList';
import { usePages } from '@/parts/list/usePages';
import { adFilters } from './adverts/adFilters';
import { AdRecordItem } from './adverts/AdRecordItem';
import { BoughtAds } from './adverts/BoughtAds';
import { TipBar } from './TipBar';

/** The advert slots that a stall has bought, with buttons to fill them. */
export default function PointsMyAdsScreen({ route }: ScreenProps<'ROUTES_POINTS_MY_ADS'>) {
  const sid = Number(route?.params?.shopId);
  const [ads] = useState(() => new BoughtAds(sid));
  const [panels] = useState(() => adFilters(route?.params?.siteId));
  usePages(ads);
  const list = useRef<LongListRef>(null);

  const choose = (chosen: FilterMap): void => {
    list.current?.scrollToTop();
    void ads.switchTo(chosen);
  };

  const chooseGoods = ({ id: recordId, adAliasName: adName }: AdBuyRecord): void =>
    Navigator.to('ROUTES_POINTS_SELECT_AD_GOOD', {
      shopId: sid,
      recordId,
      adName,
      onSuccess: () => {
        list.current?.scrollToTop();
        void ads.refresh();
      },
    });

  return (
    <Screen headerTitle="我的广告" headerProps={menuHeader}>
      <DropDownMenu mainPanels={panels} filters={ads.choice} onSelectChanged={choose} style={styles.filters} />
      <TipBar fontSize={11}>仅显示支持档口自行设置的广告数据，一经添加，不支持更改！</TipBar>
      <PagedList
        ref={list}
        pages={ads}
        renderItem={({ item }) => <AdRecordItem record={item} onChooseGoods={() => chooseGoods(item)} />}
        waiting={<WaitingRows height={96} gap={8} picture={Theme.halfIfEnlarged(72)} />}
        whenEmpty={{ type: 'item', title: '暂无购买的广告位', buttonOnPress: () => void ads.refresh() }}
      />
    </Screen>
  );
}

const styles = Theme.createStyle({
  filters: { height: 44, borderTopWidth: 1, borderTopColor: Theme.color_line },
});
