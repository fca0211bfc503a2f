import { ESite } from '@/framework/config/enums/sites';
import type { StallFilters } from '@/parts/shop/list/ShopListLoader';

/** The kinds of stalls that the market is divided by. */
export const ShopType = { all: '0', flagShip: '1', gold: '2' } as const;
export type ShopType = (typeof ShopType)[keyof typeof ShopType];

export interface MarketTab {
  key: ShopType;
  label: string;
}

const all: MarketTab = { key: ShopType.all, label: '全部' };
const flagships: MarketTab = { key: ShopType.flagShip, label: '旗舰店' };
const gold: MarketTab = { key: ShopType.gold, label: '金牌商家' };

/** Not every site has stalls of each kind. */
export const getTabs = (zdid: number): readonly MarketTab[] => {
  switch (zdid) {
    case ESite.GZ:
    case ESite.CS:
      return [all, flagships, gold];
    case ESite.XT:
      return [all, flagships];
    default:
      return [all];
  }
};

export const filtersOf: Record<ShopType, StallFilters> = {
  [ShopType.all]: {},
  [ShopType.flagShip]: { is_flagship: 1 },
  [ShopType.gold]: { is_gold: 1 },
};
