import type { GoodsRow } from '@/framework/api/records/goods';
import type { Tags } from '@/utils/item/tags';

type Facts = Omit<GoodsRow, 'gid' | 'gid_unique' | 'tags' | 'isPostageDiscount'>;

/** A goods as lists, cards and sheets pass it on. Search, adverts and stalls each send some of its fields. */
export interface GoodsItem extends Partial<Facts> {
  gid: number;
  gid_unique: string;
  tags?: Tags;
  /** The stall pays part of the postage. */
  isPostageDiscount?: unknown;
  /** The stall is closed temporarily. */
  is_store_stop?: boolean;
  is_shipai?: number;
}
