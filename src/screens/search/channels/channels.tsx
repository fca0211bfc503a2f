import type { ReactElement } from 'react';
import type { GoodsSection } from '@/filters/slideout/goodsPanels';
import type { CardOptions } from '@/parts/goods/list/MasonryItem';
import { SORT_TAB_MAP, type SortTab } from '@/parts/goods/sort/sortTabs';
import type { FilteredGoods } from '../goods/FilteredGoods';
import type { GoodsChoice } from '../goods/goodsChoice';
import { FreeShippingGoods } from './FreeShippingGoods';
import { fetchAdListHomewear } from './homeware/fetchAdListHomewear';
import { advertPanelHeight, HomewareAdvertPanels, waitingPanels } from './homeware/HomewareAdvertPanels';
import { HomewareGoods, HomeWareCateInfo } from './homeware/HomewareGoods';
import { KidswearGoods } from './KidswearGoods';
import { BANNER_HEIGHT, fetchKidswearAdverts, KidswearShopBanner, WaitingBanner } from './KidswearShopBanner';
import { QualityGoods } from './QualityGoods';

/** The adverts above the goods of a channel. */
export interface ChannelTop {
  height: number;
  /** Absent where no stall advertises. */
  content?: ReactElement;
}

export interface Channel {
  title: string;
  Goods: new (choice: GoodsChoice) => FilteredGoods;
  sections: readonly GoodsSection[];
  /** The site's own sort tabs if absent. */
  sortTabs?: readonly SortTab[];
  /** What can be searched for. */
  hint?: string;
  /** Emptying the search field shows all goods again at once. */
  showsAllOnClear?: boolean;
  cardOptions?: CardOptions;
  /** The adverts of stalls. `waiting` is their skeleton. */
  top?: { waiting: (site: number) => ChannelTop; load: (site: number) => Promise<ChannelTop | undefined> };
}

const sections: readonly GoodsSection[] = ['price', 'color', 'size', 'feature', 'market', 'service'];

export const qualityChannel: Channel = { title: '优质货源', Goods: QualityGoods, sections };

export const freeShippingChannel: Channel = { title: '包邮专区', Goods: FreeShippingGoods, sections };

export const kidswearChannel: Channel = {
  title: '童装频道',
  Goods: KidswearGoods,
  sections: ['merge', ...sections],
  top: {
    waiting: () => ({ height: BANNER_HEIGHT, content: <WaitingBanner /> }),
    load: async (site) => {
      const adverts = await fetchKidswearAdverts(site);
      return adverts.length > 0 ? { height: BANNER_HEIGHT, content: <KidswearShopBanner data={adverts} /> } : undefined;
    },
  },
};

export const homewareChannel: Channel = {
  title: HomeWareCateInfo.display_name,
  Goods: HomewareGoods,
  sortTabs: [SORT_TAB_MAP.DEFAULT, SORT_TAB_MAP.NEW, SORT_TAB_MAP.PRICE],
  hint: '关键词/货号/分类',
  showsAllOnClear: true,
  cardOptions: { isWithoutHangzhou: true },
  sections: ['merge', ...sections],
  top: {
    waiting: waitingPanels,
    load: async (site) => {
      const stalls = await fetchAdListHomewear(site);
      return stalls.length > 0
        ? { height: advertPanelHeight(stalls), content: <HomewareAdvertPanels data={stalls} /> }
        : undefined;
    },
  },
};
