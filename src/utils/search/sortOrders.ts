import type { GoodsOrder } from '@/framework/api/records/goods';

/** The sorts that the server knows. */
export const ESort = {
  default: 'default',
  new_desc: 'new_desc',
  price_asc: 'price_asc',
  price_desc: 'price_desc',
  video: 'video',
  view_count_desc: 'view_count_desc',
} as const;

const up = (field: string): GoodsOrder => ({ field, asc: true });
const down = (field: string): GoodsOrder => ({ field, asc: false });

/** The goods index's own sort keys for a search. */
export const getOrderSks = (sort?: string): GoodsOrder[] => {
  const [first, last] = [down('hot_level'), down('random_sort_index')];
  if (sort === ESort.new_desc) return [first, down('item_created'), last];
  if (sort === ESort.price_asc) return [first, up('item_price_pifa'), last];
  if (sort === ESort.price_desc) return [first, down('item_price_pifa'), last];
  return [first, up('is_fail'), last, down('item_created')];
};

/** The same for the new goods of the day. */
export const getOrderDailyNew = (sort?: string): GoodsOrder[] => {
  const last = down('random_sort_index');
  if (sort === ESort.new_desc) return [down('item_created'), last];
  if (sort === ESort.price_asc) return [up('item_price_pifa'), last];
  if (sort === ESort.price_desc) return [down('item_price_pifa'), last];
  return [up('is_fail'), down('daily_new_refreshed'), last];
};
