import type { GoodsListQuery } from '../../framework/api/records/goodsSearch';
import type { Yuan } from '../../framework/api/records/money';

type Texts = Pick<GoodsListQuery, 'color' | 'size' | 'service' | 'market_ids' | 'like' | 'feature' | 'sort' | 'ml'>;

/**
 * What a goods list is narrowed to and ordered by, in the words of the goods search. Several values are a text joined by
 * ",". What isn't set is absent: a new record takes the place of the old one as a whole.
 */
export interface GoodsFilterParams extends Texts {
  /** The site that was chosen among all. */
  zdid?: number;
  /** The platform's numbers of a category and of one of its parts; "sourse" are Taobao's. */
  cate_id?: number;
  sourse_cid?: string;
  sub_cate_id?: number;
  sourse_sub_cid?: string;
  price_egt?: Yuan;
  price_elt?: Yuan;
  /** Unix seconds. */
  new_time_start?: number;
  new_time_end?: number;
}

export type FilterField = keyof GoodsFilterParams;
