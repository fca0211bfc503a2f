import type { ShopManagedGoodsQuery } from '../../../framework/api/records/goodsSearch';

/** On the shelf or off it. */
export const GOODS_STATUS = { onSale: 1, offSale: -1 } as const;
export type GoodsStatus = (typeof GOODS_STATUS)[keyof typeof GOODS_STATUS];

interface FilterOption {
  label: string;
  params: Pick<ShopManagedGoodsQuery, 'stockStatus' | 'feature' | 'isShowcaseRecommend'>;
}

const all: FilterOption = { label: '全部', params: {} };

export const GOODS_STOCK_FILTERS: readonly FilterOption[] = [
  all,
  { label: '缺货', params: { stockStatus: 1 } },
  { label: '有货', params: { stockStatus: 0 } },
];

export const GOODS_RECOMMEND_FILTERS: readonly FilterOption[] = [
  all,
  { label: '置顶', params: { feature: ['recomme'] } },
  { label: '橱窗', params: { isShowcaseRecommend: true } },
];

/** The selected index in each of the two tables. */
export interface FilterMapIndex {
  stockState: number;
  recommendedState: number;
}

export const NO_FILTER: FilterMapIndex = { stockState: 0, recommendedState: 0 };

export const isFiltered = ({ stockState, recommendedState }: FilterMapIndex): boolean =>
  stockState > 0 || recommendedState > 0;

export const filterParams = ({ stockState, recommendedState }: FilterMapIndex): FilterOption['params'] => ({
  ...GOODS_STOCK_FILTERS[stockState]?.params,
  ...GOODS_RECOMMEND_FILTERS[recommendedState]?.params,
});
