import { optional, type Lists } from '../lists/Lists';
import type { Advert } from './advert';
import { goodsRow, type GoodsRow } from './goods';
import type { Items, Page } from './paging';

/** One call inside an aggregate request. */
export interface AggregateCall {
  /** The name of its answer in the result. */
  alias: keyof AggregateAnswers;
  /** "Tavo.goodsv2.list" */
  action: string;
  method: 'GET' | 'POST';
  /**
   * The call's parameters as JSON; "{{data.items.#.goods_id}}" is replaced by that field's values from the linked
   * answer.
   */
  body: string;
  /** The alias of an earlier call whose answer this one uses. */
  link?: string;
}

export interface AggregateAnswer<Data> {
  code: number;
  msg: string;
  data?: Data;
}

export interface AggregateAnswers {
  advertGoods?: AggregateAnswer<Page<Advert>>;
  goodList?: AggregateAnswer<Items<GoodsRow>>;
}

export const aggregateAnswers: Lists<AggregateAnswers> = {
  advertGoods: optional({ data: optional({ items: [] }) }),
  goodList: optional({ data: optional({ items: [goodsRow] }) }),
};
