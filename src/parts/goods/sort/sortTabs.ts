import type { GoodsSearchParams } from '@/framework/api/records/goodsSearch';

export const SORT_TAB_MAP = {
  DEFAULT: 'default',
  PRICE: 'price',
  VIDEO: 'video',
  FOLLOW: 'follow',
  NEW: 'new',
  SPOT: 'spot',
  ACCURATE: 'accurate',
} as const;

export type SortTab = (typeof SORT_TAB_MAP)[keyof typeof SORT_TAB_MAP];
export type SortParams = Pick<GoodsSearchParams, 'sort' | 'like'>;

export const sortTabNames: Record<SortTab, string> = {
  default: '综合',
  price: '价格',
  video: '视频',
  follow: '关注',
  new: '上新',
  spot: '现货',
  accurate: '精确',
};

export const isFollowOn = ({ like }: SortParams): boolean => Boolean(like?.includes('follow'));

/** "关注" replaces the order: while it is on, no other tab is marked. */
export const activeTab = (params: SortParams): SortTab => {
  if (isFollowOn(params)) return 'follow';
  const { sort = '' } = params;
  if (sort.startsWith('price')) return 'price';
  if (sort === 'new_desc') return 'new';
  return sort === 'video' || sort === 'spot' || sort === 'accurate' ? sort : 'default';
};

/** The sort key for a press on a tab. Each press on the price reverses its order, beginning with the lowest. */
export const sortOf = (tab: SortTab, params: SortParams): string => {
  if (tab === 'price') return params.sort === 'price_asc' ? 'price_desc' : 'price_asc';
  if (tab === 'new') return 'new_desc';
  return tab === 'follow' ? 'default' : tab;
};
