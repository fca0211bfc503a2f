import type { ImageSourcePropType } from 'react-native';
import menu_daily_new from '@/components/vosk-img/menu_daily_new.png';
import menu_factory from '@/components/vosk-img/menu_factory.png';
import menu_factory_cs from '@/components/vosk-img/menu_factory_cs.png';
import menu_flagship_shop from '@/components/vosk-img/menu_flagship_shop.png';
import menu_follow_goods from '@/components/vosk-img/menu_follow_goods.png';
import menu_follow_new from '@/components/vosk-img/menu_follow_new.png';
import menu_free_shipping from '@/components/vosk-img/menu_free_shipping.png';
import menu_good_category from '@/components/vosk-img/menu_good_category.png';
import menu_homeware from '@/components/vosk-img/menu_homeware.png';
import menu_kidswear from '@/components/vosk-img/menu_kidswear.png';
import menu_quality from '@/components/vosk-img/menu_quality.png';
import menu_rank from '@/components/vosk-img/menu_rank.png';
import menu_supply_chain from '@/components/vosk-img/menu_supply_chain.png';
import menu_topic from '@/components/vosk-img/menu_topic.png';
import { ESite } from '@/framework/config/enums/sites';
import type { Move } from '@/framework/navigation/ScreenParams';

export interface ChannelMenuEntry {
  title: string;
  image: ImageSourcePropType;
  /** The name of the event that a press is counted by. */
  event: string;
  /** Absent for the new goods, which are a tab of the same screen. */
  move?: Move;
  needsLogin?: boolean;
  cornerMark?: string;
  /** The one-time coach mark that points here. */
  tip?: 'onVipShopEntryLayout' | 'onFactoryEntryLayout' | 'onTopicEntryLayout';
}

const entries = {
  dailyNew: { title: '每日新品', image: menu_daily_new, event: 'click_daily_new' },
  news: {
    title: '关注上新',
    image: menu_follow_new,
    event: 'click_follow_news',
    move: ['ROUTES_USER_FOLLOW_NEW'],
    needsLogin: true,
  },
  goodCategory: {
    title: '商品分类',
    image: menu_good_category,
    event: 'click_goods_category',
    move: ['ROUTES_MARKET_GOODCATEGORY'],
  },
  vipShop: {
    title: '实力商家',
    image: menu_flagship_shop,
    event: 'click_vipshop',
    move: ['ROUTES_SHOP_FLAGSHIP'],
    tip: 'onVipShopEntryLayout',
  },
  topic: {
    title: '专题推荐',
    image: menu_topic,
    event: 'click_topic',
    move: ['ROUTES_PROMOTE_TOPIC'],
    tip: 'onTopicEntryLayout',
  },
  rank: { title: '档口排行榜', image: menu_rank, event: 'click_rank', move: ['ROUTES_SHOP_RANK_LIST'] },
  followGoods: {
    title: '我的关注',
    image: menu_follow_goods,
    event: 'click_follow_goods',
    move: ['ROUTES_MY_FOLLOW'],
    needsLogin: true,
  },
  factoryList: {
    title: '找工厂',
    image: menu_factory,
    event: 'click_factory_list',
    move: ['ROUTES_FACTORY_LIST'],
    tip: 'onFactoryEntryLayout',
  },
  kidswear: {
    title: '童装频道',
    image: menu_kidswear,
    event: 'click_kidswear',
    move: ['ROUTES_SEARCH_KIDSWEAR'],
  },
  quality: {
    title: '优质货源',
    image: menu_quality,
    event: 'click_quality',
    move: ['ROUTES_SEARCH_QUALITY'],
  },
  supplyChain: {
    title: '供应链',
    image: menu_supply_chain,
    event: 'click_supply_chain',
    move: ['ROUTES_SHOP_SUPPLY_CHAIN'],
    cornerMark: '光版',
  },
  freeShipping: {
    title: '包邮专区',
    image: menu_free_shipping,
    event: 'click_free_shipping',
    move: ['ROUTES_SEARCH_FREE_SHIPPING'],
  },
  homeware: {
    title: '精品家居',
    image: menu_homeware,
    event: 'click_homeware',
    move: ['ROUTES_SEARCH_HOMEWARE'],
  },
} satisfies Record<string, ChannelMenuEntry>;

type MenuKey = keyof typeof entries;

const common: MenuKey[] = ['dailyNew', 'topic', 'followGoods', 'news', 'factoryList', 'goodCategory'];

const bySite: Partial<Record<string, MenuKey[]>> = {
  [ESite.GZ]: ['dailyNew', 'quality', 'freeShipping', 'news', 'vipShop', 'rank', 'factoryList', 'goodCategory'],
  [ESite.XT]: ['dailyNew', 'followGoods', 'freeShipping', 'news', 'vipShop', 'rank', 'factoryList', 'goodCategory'],
  [ESite.CS]: ['dailyNew', 'kidswear', 'homeware', 'followGoods', 'rank', 'vipShop', 'supplyChain', 'factoryList'],
  [ESite.QH]: ['dailyNew', 'topic', 'freeShipping', 'followGoods', 'news', 'factoryList', 'goodCategory'],
  [ESite.BAIGOU]: ['dailyNew', 'topic', 'freeShipping', 'followGoods', 'news', 'rank', 'factoryList', 'goodCategory'],
};

const getMenuConfig = (zdid: number): Record<MenuKey, ChannelMenuEntry> =>
  zdid === ESite.CS ? { ...entries, factoryList: { ...entries.factoryList, image: menu_factory_cs } } : entries;

/** The channels of a site, in their order. */
export const getMenuList = (zdid: number): ChannelMenuEntry[] => {
  const config = getMenuConfig(zdid);
  return (bySite[zdid] ?? common).map((key) => config[key]);
};
